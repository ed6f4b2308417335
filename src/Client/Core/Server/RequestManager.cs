using Murvel.Platform.Stages;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// The one road of all HTTP exchanges. A request is started on the frame after the call that made it, and its callback runs on
/// a later frame. Failures come back to the caller, who decides about trying again. A command waits for the local save that was demanded
/// with it: were the game to end in between, it wouldn't know of what the server has done.
/// </summary>
public sealed class RequestManager : ManagerBase
{
    /// <summary>The form field with the token of the player's session.</summary>
    public const string SessionTokenField = "sessionToken";

    private static readonly IReadOnlyDictionary<string, byte[]> NoFiles = new Dictionary<string, byte[]>();
    private static readonly IReadOnlyDictionary<string, string> NoHeaders = new Dictionary<string, string>();

    private readonly OrderedDictionary<string, int> _requestStatistics = [];
    private readonly List<Request> _requestLoading = [];
    private List<Request> _request = [];
    private List<Request> _starting = [];
    private IGameSession _session = null!;
    private HttpClient _http = null!;
    private TimeProvider _time = null!;
    private bool _inited;

    /// <summary>A request has gone out and has neither been answered nor failed.</summary>
    public bool IsWaiting => _requestLoading.Exists(static request => !request.CheckLoaded());

    /// <summary>Its stage is moved by callers whose requests failed, and then holds for all later requests.</summary>
    public ProgressiveTimeOut Timeout { get; } = ProgressiveTimeOut.Create();

    public ProgressiveTimeOut ExtendedTimeout { get; } = ProgressiveTimeOut.CreateExtended();

    /// <summary>Advanced each frame once it exists.</summary>
    public ServerTimeRequester? ServerTimeRequester { get; set; }

    /// <summary>None before saving begins.</summary>
    public CryptoManager? Saves { get; set; }

    /// <summary>For all that talks to servers.</summary>
    public MaskedLog Log { get; private set; } = null!;

    /// <param name="http">Without a time-out of its own.</param>
    /// <param name="time">Measures the time-outs.</param>
    public void Init(IGameSession session, HttpClient http, TimeProvider time)
    {
        (_session, _http, _time) = (session, http, time);
        Log = new MaskedLog(Stage.Log, session);
        _inited = true;
    }

    /// <summary>Posts a command of the game server. The address ends with "/"; the command's name is appended.</summary>
    public void RequestPostToJsonServer(
        string url,
        CommandType command,
        IReadOnlyDictionary<string, string?>? postParam,
        IReadOnlyDictionary<string, byte[]>? postBinaryParam,
        Action<bool, RawNode> callback,
        bool log,
        bool extendTimeout = false)
    {
        var fields = new OrderedDictionary<string, string?>(postParam ?? new Dictionary<string, string?>());
        var token = _session.SessionToken;
        if (token.Length > 0)
            fields[SessionTokenField] = token;

        var name = CommandTypeDescription.GetRequest(command);
        var form = new RequestForm(fields, postBinaryParam ?? NoFiles, NoHeaders);
        AddRequest(Request.PostJson(Log, url, name, form, CheckReply(name, callback, token), log, extendTimeout));
    }

    public void RequestPostToJsonServer(
        string url,
        CommandType command,
        IReadOnlyDictionary<string, string?>? postParam,
        Action<bool, RawNode> callback,
        bool log,
        bool extendTimeout = false) =>
        RequestPostToJsonServer(url, command, postParam, null, callback, log, extendTimeout);

    /// <summary>
    /// Posts a command for another progress than the running one. The session stays at home, and what the server says of that progress
    /// doesn't end this one.
    /// </summary>
    public void RequestPostForOther(string url, CommandType command, IReadOnlyDictionary<string, string?> fields, Action<bool, RawNode> callback)
    {
        var form = new RequestForm(new OrderedDictionary<string, string?>(fields), NoFiles, NoHeaders);
        AddRequest(Request.PostJson(
            Log, url, CommandTypeDescription.GetRequest(command), form, (success, reply, _) => callback(success, reply), logEnabled: true, extendTimeout: false));
    }

    /// <summary>Posts a form to a server that isn't the game's. The session stays at home, and nothing of it is logged.</summary>
    /// <param name="callback">Gets an empty object after a failure.</param>
    public void PostToOthers(string url, IReadOnlyDictionary<string, string?> fields, Action<RawNode> callback)
    {
        var form = new RequestForm(new OrderedDictionary<string, string?>(fields), NoFiles, NoHeaders);
        AddRequest(Request.PostJson(
            Log, url, string.Empty, form, (success, reply, _) => callback(success ? reply : []), logEnabled: false, extendTimeout: false));
    }

    /// <summary>Gets a JSON object without a session; <paramref name="request"/> is appended to the address as it is.</summary>
    public void RequestGetToJsonServer(string url, string request, Action<bool, RawNode> callback, bool log) =>
        AddRequest(Request.GetJson(Log, url, request, CheckReply(request, callback), log));

    /// <summary>Both callbacks always run, the second with an empty text if all went well.</summary>
    public void SendGetWWWTextRequest(string url, Action<string> callback, Action<string> onError) =>
        AddRequest(Request.GetText(Log, url, callback, onError));

    public void SendGetWWWBytesRequest(string url, Action<byte[]?> callback, Action<string> onError) =>
        AddRequest(Request.GetBytes(Log, url, callback, onError));

    /// <summary>Gets a decimal number; -1 when there is none.</summary>
    public void SendNumericGetRequest(Uri uri, Action<long> callback, Action<string> onError) =>
        AddRequest(Request.GetNumber(Log, uri, callback, onError));

    /// <summary>Starts a request at once and outside the queue; the caller watches and disposes it.</summary>
    public HttpExchange StartExchange(HttpRequestMessage message, TimeSpan timeout) => new(_http, message, timeout, _time);

    /// <summary>Logs how often each address was asked since the last call.</summary>
    public void FlushRequestStatistics()
    {
        if (_requestStatistics.Count == 0)
            return;

        Log.Info("RequestManager: statistics\r\n" + string.Join("\n", _requestStatistics.Select(count => $"{count.Key} {count.Value}")));
        _requestStatistics.Clear();
    }

    protected override void OnUpdate()
    {
        if (!_inited)
            return;

        ServerTimeRequester?.OnUpdate(Stage.Time.RealDelta);
        var sentBefore = _requestLoading.Count;
        StartRequests();
        FinishRequests(sentBefore);
    }

    private void AddRequest(Request request)
    {
        _requestStatistics[request.Url] = _requestStatistics.GetValueOrDefault(request.Url) + 1;
        _request.Add(request);
    }

    private void StartRequests()
    {
        (_starting, _request) = (_request, _starting);
        foreach (var request in _starting)
        {
            if (HasToWait(request))
            {
                _request.Add(request);
                continue;
            }

            try
            {
                request.Load(_http, request.ExtendTimeout ? ExtendedTimeout : Timeout, _time);
            }
            catch (Exception e)
            {
                Log.Exception(e); // It finishes as "lost_connection", so that its caller can go on.
            }

            _requestLoading.Add(request);
        }

        _starting.Clear();
    }

    private bool HasToWait(Request request) => Saves is { } saves && request.IsCommand && !saves.HasSaved(request.AwaitedSave ??= saves.LastDemandedSave);

    /// <summary>What has just been sent waits for the next frame, however fast its reply is: the game mustn't depend on that.</summary>
    private void FinishRequests(int sentBefore)
    {
        for (var i = 0; i < sentBefore;)
        {
            var request = _requestLoading[i];
            if (!request.CheckLoaded())
            {
                i++;
                continue;
            }

            _requestLoading[i] = _requestLoading[--sentBefore];
            _requestLoading.RemoveAt(sentBefore);
            request.CallFinish();
            request.ReportTo(_session.PerformanceTracker);
            request.Dispose();
        }
    }

    /// <summary>Three replies end the session here, for every command alike; their callers hear nothing.</summary>
    /// <param name="token">Of the session that asks; null if it asks without one.</param>
    private JsonReplyCallback CheckReply(string command, Action<bool, RawNode> callback, string? token = null) => (success, reply, _) =>
    {
        var error = success ? reply.Text("error") : string.Empty;
        if (success && _session.TestUserRemoved)
            error = "user removed";
        else if (success && _session.TestSessionExpired)
            error = "session expire";
        switch (error)
        {
            case "user removed":
                Log.Error($"user removed on \"{command}\"");
                _session.ResetProgressAndQuit();
                break;
            case "session expire" when token is null || token == _session.SessionToken: // Otherwise a reload has replaced it.
                Log.Error($"session expired on \"{command}\"");
                _session.SetSessionExpired(reply.GetValueOrDefault("reason") as RawNode);
                break;
            case "user banned":
                Log.Error("user banned");
                _session.SetUserBanned(reply.Text("uid"), command);
                break;
            default:
                callback(success, reply);
                break;
        }
    };
}
