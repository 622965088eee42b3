/*
 * Shapes suggestions for the client: a short row for the list, and a full view that adds the
 * sender's phone number, his home and the photo. Both look the sender up anew, as his account may
 * be gone.
 */
import type { Context } from 'hono';
import type { SuggestionRecord } from '@/engagement/suggestions/data/suggestions';
import { nameOf } from '../accounts/records';
import { personView } from '../accounts/views';
import { dayOf } from '../common/days';
import { named, say } from '../common/words';
import { fileView } from '../files/views';
import { unitsOf } from '../properties/records';
import type { Suggestion } from './records';

/**
 * Without a sender the initiator is null, while the suggestion itself is still shown.
 */
export function suggestionRow(context: Context, suggestion: Suggestion): SuggestionRecord {
  const sender = context.var.company.people.get(suggestion.initiator);
  return {
    id: suggestion.id,
    title: say(context, suggestion.title),
    description: say(context, suggestion.description),
    date: dayOf(suggestion.created_at),
    initiator: sender ? { name: say(context, nameOf(sender)) } : null,
  };
}

export function suggestionView(context: Context, suggestion: Suggestion): SuggestionRecord {
  const { company } = context.var;
  const sender = company.people.get(suggestion.initiator);
  // Only the first of the sender's units is shown. Where the sender is gone or has no unit, this
  // is undefined, the two lookups below are made with undefined, and the view's unit is null.
  const [unit] = sender ? unitsOf(company, sender) : [];
  const [community, building] = [
    company.communities.get(unit?.community),
    company.buildings.get(unit?.building),
  ];
  const row = suggestionRow(context, suggestion);
  return {
    ...row,
    initiator: sender
      ? { ...row.initiator, full_phone_number: personView(context, sender).full_phone_number }
      : null,
    unit: unit
      ? {
          ...named(context, unit),
          community: community && named(context, community),
          building: building && named(context, building),
        }
      : null,
    images: fileView(context, suggestion.image) ?? null,
  };
}
