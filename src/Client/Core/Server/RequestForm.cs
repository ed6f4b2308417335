/*
 * Builds the POST message for a command from its fields, files and headers. CreateMessage chooses
 * the body: multipart as soon as there is one file, URL-encoded for fields alone, and none when
 * both are empty. A null field is sent as an empty text.
 */
using System.Net.Http.Headers;
using System.Text;

namespace Murvel.Client.Core;

/// <summary>The HTML form of a command: URL-encoded, or in parts when it carries bytes.</summary>
public sealed record RequestForm(
    IReadOnlyDictionary<string, string?> Fields,
    IReadOnlyDictionary<string, byte[]> Files,
    IReadOnlyDictionary<string, string> Headers)
{
    private static readonly byte[] PngSignature = [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    public HttpRequestMessage CreateMessage(string url)
    {
        var message = new HttpRequestMessage(HttpMethod.Post, url);
        if (Files.Count > 0)
            message.Content = CreateMultipart();
        else if (Fields.Count > 0)
            message.Content = new FormUrlEncodedContent(Fields.Select(field => KeyValuePair.Create(field.Key, field.Value ?? string.Empty)));

        // Base64 of the UTF-8 bytes keeps any text within plain ASCII, as header values need: "é"
        // becomes "w6k=". The receiver has to decode it.
        foreach (var (name, value) in Headers)
            message.Headers.TryAddWithoutValidation(name, Convert.ToBase64String(Encoding.UTF8.GetBytes(value)));
        return message;
    }

    private MultipartFormDataContent CreateMultipart()
    {
        var content = new MultipartFormDataContent();
        foreach (var (name, value) in Fields)
            content.Add(new StringContent(value ?? string.Empty), name);
        foreach (var (name, bytes) in Files)
        {
            // The bytes decide the content type and the file ending, not the name.
            var isPng = bytes.AsSpan().StartsWith(PngSignature);
            var part = new ByteArrayContent(bytes);
            part.Headers.ContentType = new MediaTypeHeaderValue(isPng ? "image/png" : "application/octet-stream");
            content.Add(part, name, name + (isPng ? ".png" : ".dat"));
        }

        return content;
    }
}
