using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network;

/// <summary>
/// One websocket connection that carries one-way messages, paired requests and pushes. Its owner calls <see cref="Update"/> every
/// frame; everything is sent, received and reported there. It doesn't reconnect by itself.
/// </summary>
public partial class WsClient
{
    /// <summary>After this many ping intervals without activity the owner has stopped driving the connection.</summary>
    private const int InactivePingIntervals = 3;

    private readonly byte[] _pingCommand = [WsHandlerControlCodes.Ping];
    private readonly string _connectionString;
    private readonly float _pingIntervalSeconds;
    private readonly TimeSpan _pairResponseTimeout;
    private readonly ITimeProvider _timeProvider;
    private readonly ILogger _logger;
    private readonly UshortBasedCommandRegistry _commandsRegistry;
    private readonly Dictionary<ushort, Action<ReadOnlyMemory<byte>>> _handlers = [];
    private readonly Queue<object> _commandsSendQueue = new();
    private readonly UpdateContext _updateContext = new();

    private float _lastActivityTimeSeconds;
    private float _lastPingTimeSeconds;

    public WsClient(
        UshortBasedCommandRegistry commandsRegistry,
        string connectionString,
        TimeSpan pingInterval,
        TimeSpan pairResponseTimeout,
        ITimeProvider timeProvider,
        ILogger logger,
        int maxSendBufferSize)
    {
        _commandsRegistry = commandsRegistry;
        _connectionString = connectionString;
        _pingIntervalSeconds = (float)pingInterval.TotalSeconds;
        _pairResponseTimeout = pairResponseTimeout;
        _timeProvider = timeProvider;
        _logger = logger;
        _sendBufferStream = new MemoryStreamNotExpandable(maxSendBufferSize);
    }

    public bool IsConnected { get; private set; }

    /// <summary>Called with the outcome of every attempt to connect.</summary>
    public Action<bool>? OnConnectHandler { get; set; }

    /// <summary>Called whenever a disconnect has finished.</summary>
    public Action? OnDisconnect { get; set; }

    /// <summary>How many messages an update sends, as long as none has to wait for the line.</summary>
    protected virtual int SentPerUpdate => 1;

    /// <summary>More wait for the next update, so that a flood can't hold up the frame for good.</summary>
    protected virtual int ReceivedPerUpdate => 256;

    /// <summary>Without them they still count as activity.</summary>
    protected virtual bool SendsPings => true;

    /// <summary>Called once per update while connected.</summary>
    public Action? OnCmdWorkHandler { get; set; }

    protected ILogger Logger => _logger;

    public virtual void StartConnection() => _connectionTask = _updateContext.Start(ConnectAsync);

    public virtual void Disconnect() => _updateContext.Start(DisconnectAsync);

    public void SendCommand(object message)
    {
        _lastActivityTimeSeconds = Now;
        _commandsSendQueue.Enqueue(message);
    }

    /// <summary>Registers the handler of the pushes of one message class, in place of an earlier one.</summary>
    public void SetCommandHandler<T>(Action<T> handler)
        where T : class
    {
        var code = _commandsRegistry.GetCode<T>();
        _handlers[code] = body =>
        {
            try
            {
                handler(Decode<T>(code, body));
            }
            catch (Exception e)
            {
                _logger.LogException($"Error handling command {typeof(T).FullName}: ", e);
            }
        };
    }

    public void Update()
    {
        _updateContext.Run();
        FailTimedOutRequest();
        if (!IsConnected)
            return;

        CollectFailedTasks();
        if (Now > _lastActivityTimeSeconds + (InactivePingIntervals * _pingIntervalSeconds))
        {
            DisconnectInactive();
            return;
        }

        // What comes during the close would fail, and be told as an error.
        for (var left = IsClosing ? 0 : SentPerUpdate; left > 0 && _sendTask is null or { IsCompleted: true } && _commandsSendQueue.TryDequeue(out var command); left--)
            StartSending(command);

        OnCmdWorkHandler?.Invoke();
        ReceiveStep();
        PingStep();
    }

    /// <summary>By itself, because its closure would cost every frame an allocation.</summary>
    private void StartSending(object command) => _sendTask = _updateContext.Start(() => SendAsync(command));

    private float Now => _timeProvider.GetTimeInSeconds();

    protected virtual void DisconnectInactive()
    {
        _cancellation.Cancel();
        Disconnect();
    }

    private void PingStep()
    {
        if (Now <= _lastPingTimeSeconds + _pingIntervalSeconds)
            return;

        _lastPingTimeSeconds = Now;
        SendCommand(_pingCommand);
    }

    /// <summary>Handles all messages that have come.</summary>
    private void ReceiveStep()
    {
        for (var left = ReceivedPerUpdate; left > 0 && IsConnected && _receiveTask is not { IsCompleted: false }; left--)
        {
            if (_receiveTask is { IsCompletedSuccessfully: true, Result: { } message })
                Receive(message);
            else
                left = 1; // There is none, or it failed.
            _receiveTask = _updateContext.Start(ReceiveAsync);
        }
    }

    private void Receive(ReadOnlyMemory<byte> message)
    {
        _lastActivityTimeSeconds = Now;
        try
        {
            ProcessMessage(message);
        }
        catch (Exception e)
        {
            _logger.LogException(string.Empty, e);
        }
    }

    private void ProcessMessage(ReadOnlyMemory<byte> message)
    {
        if (message.IsEmpty)
            throw new InvalidDataException("Message too small");

        switch (message.Span[0])
        {
            case WsHandlerControlCodes.Ping:
                break;
            case WsHandlerControlCodes.Payload:
                ProcessPayload(message);
                break;
            case WsHandlerControlCodes.Pair:
            case WsHandlerControlCodes.PairError:
                ProcessPairReply(message);
                break;
            default:
                _logger.LogError($"Unknown control code {message.Span[0]}");
                break;
        }
    }

    private void ProcessPayload(ReadOnlyMemory<byte> message)
    {
        const int headerSize = 3;
        if (message.Length < headerSize)
            throw new InvalidDataException("Message too small");

        var code = _commandsRegistry.ReadCode(message.Span[1..]);
        if (_handlers.TryGetValue(code, out var handler))
            handler(message[headerSize..]);
        else
            _logger.LogError($"Unknown message code received: {code}");
    }

    private T Decode<T>(ushort code, ReadOnlyMemory<byte> body)
        where T : class =>
        (T)(_commandsRegistry.Deserialize(code, body) ?? throw new InvalidDataException($"{typeof(T).Name} without a body"));
}
