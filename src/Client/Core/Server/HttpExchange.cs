using System.Net.Http.Headers;

namespace Murvel.Client.Core;

/// <summary>One running HTTP request: works on its own threads, and is asked from the frame whether it is done.</summary>
public sealed class HttpExchange : IDisposable
{
    private readonly CancellationTokenSource _timeout;
    private readonly Task _task;
    private readonly TimeProvider _time;

    /// <param name="timeout">For the whole exchange; none waits as long as it takes.</param>
    public HttpExchange(HttpClient http, HttpRequestMessage message, TimeSpan? timeout, TimeProvider time)
    {
        (_time, StartTime, EndTime) = (time, time.GetUtcNow(), time.GetUtcNow());
        (Method, Uploaded) = (message.Method.Method, message.Content?.Headers.ContentLength ?? 0);
        _timeout = new CancellationTokenSource(timeout ?? Timeout.InfiniteTimeSpan, time);
        _task = Task.Run(() => RunAsync(http, message));
    }

    public string Method { get; }

    /// <summary>Bytes.</summary>
    public long Uploaded { get; }

    public DateTimeOffset StartTime { get; }

    public DateTimeOffset EndTime { get; private set; }

    public bool IsDone => _task.IsCompleted;

    /// <summary>Why it failed; none after a success.</summary>
    public string? Error { get; private set; }

    /// <summary>0 when no response came.</summary>
    public int ResponseCode { get; private set; }

    public byte[] Body { get; private set; } = [];

    public IReadOnlyDictionary<string, string> Headers { get; private set; } = new Dictionary<string, string>();

    public void Dispose()
    {
        if (!IsDone)
            _timeout.Cancel();
        else
            _timeout.Dispose();
    }

    private async Task RunAsync(HttpClient http, HttpRequestMessage message)
    {
        try
        {
            using var response = await http.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, _timeout.Token);
            Body = await response.Content.ReadAsByteArrayAsync(_timeout.Token);
            Headers = Collect(response.Headers, response.Content.Headers);
            ResponseCode = (int)response.StatusCode;
            if (!response.IsSuccessStatusCode)
                Error = $"HTTP {ResponseCode} {response.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Error = "Request timeout";
        }
        catch (Exception e) // Also of an address that nothing can be sent to: without an error it would count as an empty reply.
        {
            Error = e.Message;
        }
        finally
        {
            EndTime = _time.GetUtcNow();
            message.Dispose();
        }
    }

    private static Dictionary<string, string> Collect(params ReadOnlySpan<HttpHeaders> headers)
    {
        var result = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var part in headers)
        {
            foreach (var (name, values) in part)
                result[name] = string.Join(", ", values);
        }

        return result;
    }
}
