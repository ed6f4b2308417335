using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Receives the reply of a JSON request, once. After a failure its "error" says why.</summary>
public delegate void JsonReplyCallback(bool success, RawNode reply, IReadOnlyDictionary<string, string> headers);

/// <summary>
/// One exchange with a server and what its caller wants of the reply: a number, bytes, a text or a JSON object.
/// </summary>
public sealed partial class Request : IDisposable
{
    private const string LostConnection = "lost_connection";

    private readonly RequestForm? _form;
    private readonly Action<Request> _deliver;
    private readonly Action<string>? _callbackError;
    private readonly MaskedLog _log;
    private readonly bool _logEnabled;
    private readonly bool _hasTimeout;
    private HttpExchange? _exchange;
    private bool _isTimeOut;

    private Request(
        MaskedLog log,
        string url,
        string requestId,
        bool logEnabled,
        Action<Request> deliver,
        Action<string>? onError = null,
        bool hasTimeout = true,
        RequestForm? form = null)
    {
        (_log, _logEnabled) = (log, logEnabled);
        (Url, RequestId, _form, _hasTimeout) = (url, requestId, form, hasTimeout);
        (_deliver, _callbackError) = (deliver, onError);
    }

    public string Url { get; }

    /// <summary>The command's name; empty for a plain download.</summary>
    public string RequestId { get; }

    /// <summary>The answer may take longer than usual.</summary>
    public bool ExtendTimeout { get; private init; }

    /// <summary>It may change something on the server.</summary>
    public bool IsCommand => _form is not null;

    /// <summary>The number of the local save that has to be made first; none until that was asked.</summary>
    public int? AwaitedSave { get; set; }

    /// <summary>A download is noted, but not what came: that can be long.</summary>
    private bool LogsUrl { get; init; }

    public static Request GetNumber(MaskedLog log, Uri uri, Action<long> onNumber, Action<string>? onError) =>
        new(log, uri.AbsoluteUri, string.Empty, logEnabled: false, request => onNumber(request.GetLongResponse()), onError);

    /// <summary>Waits for as long as the download takes.</summary>
    public static Request GetBytes(MaskedLog log, string url, Action<byte[]?> onBytes, Action<string>? onError) =>
        new(log, url, string.Empty, logEnabled: false, request => onBytes(request.GetByteResponse()), onError, hasTimeout: false)
        {
            LogsUrl = true,
        };

    public static Request GetText(MaskedLog log, string url, Action<string> onText, Action<string>? onError) =>
        new(log, url, string.Empty, logEnabled: false, request => onText(request.GetTextResponse()), onError)
        {
            LogsUrl = true,
        };

    public static Request GetJson(MaskedLog log, string url, string requestId, JsonReplyCallback onReply, bool logEnabled) =>
        new(log, url + requestId, requestId, logEnabled, request => request.DeliverJson(onReply));

    public static Request PostJson(
        MaskedLog log, string url, string requestId, RequestForm form, JsonReplyCallback onReply, bool logEnabled, bool extendTimeout) =>
        new(log, url + requestId, requestId, logEnabled, request => request.DeliverJson(onReply), form: form)
        {
            ExtendTimeout = extendTimeout,
        };

    /// <summary>Starts the exchange. A later step of the time-out table doesn't touch it any more.</summary>
    public void Load(HttpClient http, ProgressiveTimeOut? timeout, TimeProvider time)
    {
        LogStart();
        var message = _form?.CreateMessage(Url) ?? new HttpRequestMessage(HttpMethod.Get, Url);
        TimeSpan? limit = _hasTimeout && timeout is not null ? TimeSpan.FromSeconds(timeout.CurrentTimeOut) : null;
        _exchange = new HttpExchange(http, message, limit, time);
    }

    public bool CheckLoaded()
    {
        _isTimeOut |= _exchange is null;
        return _isTimeOut || _exchange!.IsDone;
    }

    /// <summary>Hands the result to the caller; what the caller raises ends here.</summary>
    public void CallFinish()
    {
        try
        {
            _deliver(this);
            _callbackError?.Invoke(GetError());
        }
        catch (Exception e)
        {
            _log.Exception(e);
        }
    }

    public void ReportTo(IPerformanceTracker tracker)
    {
        if (_exchange is { } done)
        {
            tracker.LogNetworkRequest(
                _log.Clean(Url), done.Method, done.StartTime.ToUnixTimeMilliseconds(), done.EndTime.ToUnixTimeMilliseconds(),
                done.Body.Length, done.Uploaded, done.ResponseCode);
        }
    }

    public void Dispose() => _exchange?.Dispose();

    private void LogStart()
    {
        var fields = _form?.Fields ?? new Dictionary<string, string?>();
        foreach (var (name, value) in fields)
        {
            if (value is null)
                _log.Error($"Null in post request. param: {name}, url: {Url}");
        }

        if (_logEnabled || LogsUrl)
            _log.Info($"{Url}\n{MaskedLog.DescribeFields(fields)}".TrimEnd());
    }
}
