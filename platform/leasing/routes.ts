import { Hono } from 'hono';
import { recordIn } from '../common/answers';
import { paper } from '../files/samples';
import { send } from '../files/views';

export const leasingRoutes = new Hono();

leasingRoutes.get('/stored/leases/:id/:name', context =>
  send(paper(`Lease ${recordIn(context, context.var.company.leases).contract_number}`)),
);
