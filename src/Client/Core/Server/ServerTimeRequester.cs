namespace Murvel.Client.Core;

/// <summary>Asks a ping server for the time every few seconds, and tells by the answers whether there is a network.</summary>
public sealed class ServerTimeRequester
{
    /// <summary>Seconds between an answer and the next request.</summary>
    private const float Period = 3;

    private const int MaxCountFail = 6;

    private readonly RequestManager _requests;
    private readonly IGameSession _session;
    private readonly IReadOnlyList<string> _pingUrls;
    private Uri _pingUri;
    private int _currentUrl;
    private float _time = 10; // The first update asks at once.
    private bool _networkCheckSending;

    public ServerTimeRequester(RequestManager requests, IGameSession session, IReadOnlyList<string> pingUrls)
    {
        (_requests, _session, _pingUrls) = (requests, session, pingUrls);
        _pingUri = new Uri(pingUrls[0]);
    }

    /// <summary>Raised with every server time, in seconds since the Unix epoch.</summary>
    public event Action<double>? OnUpdateServerTs;

    /// <summary>Raised when <see cref="HasNetwork"/> changes.</summary>
    public event Action<bool>? HasConnectionChange;

    /// <summary>Failed requests since the last success.</summary>
    public int CountFail { get; private set; }

    public bool HasNetwork { get; private set; } = true;

    public void OnUpdate(float dt)
    {
        if (_networkCheckSending)
            return;

        if (_time >= Period)
        {
            _time = 0;
            _networkCheckSending = true;
            if (_session.UsesServer)
                _requests.SendNumericGetRequest(_pingUri, OnNumber, OnError);
        }

        _time += dt;
    }

    /// <summary>After a pause the time is out of date.</summary>
    public void ScheduleUpdateNow() => _time = Period;

    private void OnNumber(long ts)
    {
        _networkCheckSending = false;
        if (ts is > 0 and < int.MaxValue)
            OnUpdateServerTs?.Invoke(ts);
    }

    private void OnError(string error)
    {
        _networkCheckSending = false;
        if (string.IsNullOrWhiteSpace(error))
        {
            CountFail = 0;
            SetNetwork(true);
            return;
        }

        _currentUrl = (_currentUrl + 1) % _pingUrls.Count;
        _pingUri = new Uri(_pingUrls[_currentUrl]);
        CountFail++;
        if (CountFail > MaxCountFail && HasNetwork)
        {
            _requests.Log.Error(error);
            SetNetwork(false);
        }
    }

    private void SetNetwork(bool hasNetwork)
    {
        if (HasNetwork == hasNetwork)
            return;

        HasNetwork = hasNetwork;
        HasConnectionChange?.Invoke(hasNetwork);
    }
}
