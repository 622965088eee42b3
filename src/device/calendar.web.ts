import dayjs from 'dayjs';
import type { CalendarEvent } from './calendar';
import { download } from './download.web';

const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r\n?|\n/g, '\\n');

/** A line holds 75 bytes, and a letter takes up to four. */
const folded = (line: string) => line.match(/.{1,18}/gsu)?.join('\r\n ');

/** A browser has no calendar: it saves a file that calendars open. */
export async function addToCalendar({ title, location, firstDay, lastDay }: CalendarEvent) {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Kivo//Events//EN',
    'BEGIN:VEVENT',
    `UID:${Date.now()}@${window.location.hostname}`,
    `DTSTAMP:${new Date().toISOString().replace(/[-:]|\.\d+/g, '')}`,
    `DTSTART;VALUE=DATE:${dayjs(firstDay).format('YYYYMMDD')}`,
    // The end is the first day that no longer belongs to it.
    `DTEND;VALUE=DATE:${dayjs(lastDay).add(1, 'day').format('YYYYMMDD')}`,
    folded(`SUMMARY:${escaped(title)}`),
    folded(`LOCATION:${escaped(location)}`),
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  await download(
    `data:text/calendar;charset=utf-8,${encodeURIComponent(`${lines.join('\r\n')}\r\n`)}`,
    'event.ics',
  );
}
