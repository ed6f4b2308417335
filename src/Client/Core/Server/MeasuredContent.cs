using System.Net;

namespace Murvel.Client.Core;

/// <summary>Tells how much of a request has been sent. It is asked from the frame while the request runs on its own threads.</summary>
public sealed class MeasuredContent : HttpContent
{
    private const int PartSize = 16 * 1024;

    private readonly HttpContent _content;
    private readonly long _length;
    private long _sent;

    public MeasuredContent(HttpContent content)
    {
        _content = content;
        _length = content.Headers.ContentLength ?? 0;
        foreach (var (name, values) in content.Headers)
            Headers.TryAddWithoutValidation(name, values);
    }

    /// <summary>From 0 to 1, also after the request has ended.</summary>
    public double Progress => _length > 0 ? (double)Interlocked.Read(ref _sent) / _length : 0;

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
    {
        await using var content = await _content.ReadAsStreamAsync();
        var part = new byte[PartSize];
        for (int count; (count = await content.ReadAsync(part)) > 0; Interlocked.Add(ref _sent, count))
            await stream.WriteAsync(part.AsMemory(0, count));
    }

    protected override bool TryComputeLength(out long length)
    {
        length = _length;
        return length > 0;
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            _content.Dispose();
        base.Dispose(disposing);
    }
}
