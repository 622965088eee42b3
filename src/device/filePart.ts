export type LocalFile = { uri: string; name: string; type: string };

/** A file of the phone as a part of a form: the system reads it while it sends. */
export const filePart = async ({ uri, name, type }: LocalFile) => ({ uri, name, type }) as unknown as Blob;

type Part = { name?: string; headers: Record<string, string> };

const form = FormData.prototype as unknown as { getParts: () => Part[] };
const { getParts } = form;

const quoted = (name: string) => `"${name.replaceAll('/', '_').replace(/["\r\n]/g, encodeURIComponent)}"`;

/** The toolkit turns every Arabic letter of a file's name into percent signs. The platform gets what browsers send. */
form.getParts = function () {
  return getParts.call(this).map(part => {
    const [field, name] = part.headers['content-disposition']?.split('; filename=') ?? [];
    if (!name || !part.name) return part;
    const disposition = `${field}; filename=${quoted(part.name)}`;
    return { ...part, headers: { ...part.headers, 'content-disposition': disposition } };
  });
};
