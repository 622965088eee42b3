export { Window } from './Window.web';
