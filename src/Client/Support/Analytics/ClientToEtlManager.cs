/*
 * Collects accepted events in a write buffer, turns the buffer into packs and sees each pack
 * through upload, retry, file and end. TrySendMessage writes a record, Flush makes a pack when the
 * buffer is full enough or its period is over, and UpdateStates takes results and starts uploads.
 * TryEnd decides what a result means, and End takes a pack off the list and announces its
 * messages. Setup must come before anything that reads Config, which throws until then. OnPause
 * and OnQuit write the remaining packs to files, which the first Setup of the next run loads.
 */
using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Shared.Network.Analytics;

namespace Murvel.Client.Support;

/// <summary>
/// Uploads the events that have a column layout to the game's server, in compressed packs. Packs that don't get through are retried,
/// and kept in files over a restart. All numbers and switches are the server's.
/// </summary>
public sealed class ClientToEtlManager : ManagerBase
{
    private const int SendsPerPass = 2;

    private readonly Dictionary<string, string> _applicationWriteData = [];
    private readonly ClientToEtlBuffer _writeBuffer = ClientToEtlBuffer.AsWriter();
    /// <summary>
    /// Oldest first: the packs from files are loaded in order of time, and new ones are added at
    /// the end. UpdateStates and ClearCache rely on this order.
    /// </summary>
    private readonly List<ClientToEtlMessageState> _currentStates = [];
    /// <summary>
    /// The messages whose records are in _writeBuffer now. Both must grow together, so that a pack
    /// can announce just the events it holds.
    /// </summary>
    private List<Message> _messages = [];
    private GameManager? _manager;
    private ServerConfig? _config;
    private string _url = string.Empty;
    /// <summary>
    /// Counts the packs given up, not single attempts, and is never set back.
    /// </summary>
    private int _failCounter;
    private double _nextBufferFlushTs;
    private double _nextUpdateTs;

    /// <summary>
    /// A pack that ends raises one of these three events, from End, with its original messages.
    /// </summary>
    public event Action<List<Message>>? OnSuccessSentToEtl;

    public event Action<List<Message>>? OnFailedToSendByClientToEtl;

    public event Action<List<Message>>? OnRemoveOutOfCacheSizeMessages;

    /// <summary>
    /// False before Setup, so these three switches can be read at any time, unlike Config.
    /// </summary>
    public bool RedirectFailedMessagesToAf => _config is { ClientToEtlRedirectFailedMessagesToAf: true };

    public bool RedirectOutOfCacheMessagesToAf => _config is { ClientToEtlRedirectOutOfCacheMessagesToAf: true };

    public bool SendCopiesToAf => _config is { ClientToEtlSendCopiesToAf: true };

    /// <summary>
    /// The manager is checked first because Config throws before Setup. Consent is read anew on
    /// each call, so withdrawing it takes effect at the next one.
    /// </summary>
    private bool IsEnabled =>
        _manager is not null && Config.ClientToEtlEnabled && _manager.ConsentManager.ConsentBehavior.DataUsageConsent;

    private ServerConfig Config => _config ?? throw new InvalidOperationException("The upload isn't set up.");

    /// <summary>Sets a field that all records share; an empty value changes nothing.</summary>
    public void SetWriteData(string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            _applicationWriteData[key] = value;
    }

    public void Setup(GameManager manager, UserUrls userUrls, ServerConfig serverConfig)
    {
        // A later Setup only swaps the manager, address and settings. Loading the files again
        // would put packs that are still listed in twice.
        var isFirst = _config is null;
        (_manager, _url, _config) = (manager, userUrls.ClientToEtlUrl, serverConfig);
        if (!isFirst)
            return;

        _currentStates.AddRange(ClientToEtlMessageState.LoadStatesFromCache(Stage.Folders.Persistent));
        ClearCache();
    }

    /// <summary>The packs on their way wait for the next <see cref="Setup"/>.</summary>
    public void Close()
    {
        // Must come before the manager is cleared, because Flush needs its clock and build number
        // and does nothing without it.
        Flush();
        _manager = null;
    }

    public bool TrySendMessage(Message message)
    {
        if (!IsEnabled || !Accepts(message.EventName))
            return false;

        // The name travels as one of the shared fields, so it must be set before the record is
        // written.
        SetWriteData("event_name", message.EventName);
        _writeBuffer.WriteMessage(message.EventName, message.EventValues, _applicationWriteData);
        _messages.Add(message);

        // Whatever the server asks for, the next record must find room.
        if (_writeBuffer.IsEnoughToPack(Math.Min(Config.ClientToEtlBufferSize, ClientToEtlBuffer.BufferSize / 2)))
            Flush();
        return true;
    }

    /// <summary>Makes a pack of what has been written.</summary>
    public void Flush()
    {
        if (_writeBuffer.IsEmpty || _manager is null)
            return;

        var guid = Guid.NewGuid().ToString("N");
        var pack = new ClientToEtlCache(_messages, _writeBuffer.PackBuffer(), _manager.TsNow.Now, _manager.Settings.BuildNumber, guid);
        _currentStates.Add(new ClientToEtlMessageState(pack, Stage.Folders.Persistent));
        // A new list, not a cleared one: the pack now holds the old list and announces it later.
        _messages = [];
    }

    /// <summary>Takes the results of uploads, and starts the oldest packs that wait.</summary>
    public void UpdateStates()
    {
        var requests = _manager?.RequestManager;
        var slots = NetworkStatus() ? SendsPerPass : 0;
        // Walks a copy, since TryEnd can remove packs. A slot is used only when a pack really
        // starts: with three waiting packs, the first two start and the third waits for the next
        // pass. A failed pack that isn't given up can start again in the same pass.
        foreach (var state in _currentStates.ToArray())
        {
            state.TakeResult();
            if (!state.Sending && !TryEnd(state) && requests is not null && slots-- > 0)
                state.Send(requests, _url);
        }

        ClearCache();
    }

    public bool NetworkStatus() => _manager?.RequestManager.ServerTimeRequester is { HasNetwork: true };

    /// <summary>Drops the oldest packs that have files beyond the budget.</summary>
    public void ClearCache()
    {
        if (_currentStates.Count <= Config.ClientToEtlUseCacheSize)
            return;

        // Packs without a good file are passed over. With a budget of 2 and five packs, four of
        // them in files, the two oldest of those four are dropped. The list is copied first
        // because End changes _currentStates.
        foreach (var state in _currentStates.Where(state => state.CachedOk).SkipLast(Config.ClientToEtlUseCacheSize).ToList())
            End(state, OnRemoveOutOfCacheSizeMessages);
    }

    protected override void OnUpdate()
    {
        if (!IsEnabled)
            return;

        var now = _manager!.TsNow.Now;
        // Both times start at 0, so the first enabled update normally does both steps. Flushing
        // first lets the new pack start in the same update.
        if (now > _nextBufferFlushTs)
        {
            _nextBufferFlushTs = now + Config.ClientToEtlBufferPeriod;
            Flush();
        }

        if (now > _nextUpdateTs)
        {
            _nextUpdateTs = now + Config.ClientToEtlUpdatePeriod;
            UpdateStates();
        }
    }

    protected override void OnPause(bool paused)
    {
        if (!paused || !IsEnabled)
            return;

        Flush();
        // Comes before the files are written, so that packs already delivered don't get one.
        UpdateStates();
        CacheAll();
    }

    /// <summary>Starts no upload, which would be cut off and then repeated by the next run.</summary>
    protected override void OnQuit()
    {
        if (!IsEnabled)
            return;

        Flush();
        foreach (var state in _currentStates.ToArray())
        {
            state.TakeResult();
            TryEnd(state);
        }

        CacheAll();
    }

    /// <summary>
    /// An empty list of names lets every event with a known format through. With a limit of 3, the
    /// fourth pack given up stops new events, while packs already made go on; a limit below 1 turns
    /// this off.
    /// </summary>
    private bool Accepts(string eventName) =>
        (Config.ClientToEtlEventNames.Count == 0 || Config.ClientToEtlEventNames.Contains(eventName))
        && ClientToEtlMeta.EventToFormatLookup.ContainsKey(eventName)
        && (Config.ClientToEtlDisableAfterFails < 1 || _failCounter <= Config.ClientToEtlDisableAfterFails);

    /// <returns>Whether the pack was delivered or is given up.</returns>
    private bool TryEnd(ClientToEtlMessageState state)
    {
        switch (state.SendResult)
        {
            case true:
                End(state, OnSuccessSentToEtl);
                return true;
            // With 3 attempts set, three failures are retried and the fourth gives the pack up.
            // Keeping the file lets the next run load the pack again.
            case false when state.FailedCount > Config.ClientToEtlAttemptsUntilFail:
                _failCounter++;
                End(state, OnFailedToSendByClientToEtl, keepFile: Config.ClientToEtlStoreInCacheAfterFail);
                return true;
            case false when Config.ClientToEtlUseCacheSize > 0:
                state.CacheState();
                return false;
            default:
                return false;
        }
    }

    private void End(ClientToEtlMessageState state, Action<List<Message>>? announce, bool keepFile = false)
    {
        // The pack leaves the list before the handlers run, so they never find it there.
        _currentStates.Remove(state);
        if (!keepFile)
            state.ClearCache();
        announce?.Invoke(state.Messages);
    }

    private void CacheAll()
    {
        // Files come first, because ClearCache can only drop packs that have one.
        if (Config.ClientToEtlUseCacheSize > 0)
            _currentStates.ForEach(state => state.CacheState());
        ClearCache();
    }
}
