import type { FromServer } from '@/core/records';

type Named = { name: string };

export type SuggestionRecord = FromServer<{
  id: number;
  title: string;
  description: string;
  date: string;
  initiator: Named & { full_phone_number: string };
  unit: Named & { community: Named; building: Named };
  /** One file, whatever the name says. */
  images: Named & { url: string };
}>;
