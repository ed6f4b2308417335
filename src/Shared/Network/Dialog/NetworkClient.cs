using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Dialog;

/// <summary>The message connection over TCP. The server approves of it before anything is said.</summary>
public sealed class NetworkClient : INetworkClient
{
    /// <summary>From the first attempt to the server's approval.</summary>
    private static readonly TimeSpan ApprovalTime = TimeSpan.FromSeconds(15);

    /// <summary>A server that has shown that it pings does so more often.</summary>
    private static readonly TimeSpan SilenceTime = TimeSpan.FromSeconds(45);

    private readonly Queue<BaseMessage> _messageQueue = new();
    private readonly NetworkClientSettings _settings;
    private readonly DialogLogger _logger;
    private readonly FramedTcpClient _client;
    private ConnectionSettings? _connection;
    private NetworkClientState _networkClientState;
    private uint _messageId;
    private bool _isPinged;

    /// <summary>When the connection began, or the server was last heard.</summary>
    private long _lastSign;

    public NetworkClient(NetworkClientSettings settings, DialogLogger logger)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(settings.MaxMessageSize, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(settings.MaxMessagesPerTick, 1);
        (_settings, _logger) = (settings, logger);
        _client = new FramedTcpClient(settings.MaxMessageSize)
        {
            OnConnected = SendConnectQuery,
            OnData = Receive,
            OnDisconnected = reason =>
            {
                logger.LogInfo(reason);
                SetState(NetworkClientState.Disconnect);
            },
        };
    }

    public event Action<BaseMessage>? OnMessage;

    public event Action<NetworkClientState>? ClientStateWasChanged;

    public NetworkClientState State => _networkClientState switch
    {
        NetworkClientState.Error => NetworkClientState.Error,
        NetworkClientState.WaitConnectionApprove when _client.IsConnecting || _client.IsConnected => NetworkClientState.WaitConnectionApprove,
        NetworkClientState.Connected when _client.IsConnected => NetworkClientState.Connected,
        _ => _client.IsConnecting ? NetworkClientState.Connecting : NetworkClientState.Disconnect,
    };

    public uint Send(BaseMessage message)
    {
        _messageQueue.Enqueue(message);
        return message.Id = ++_messageId;
    }

    public void ConnectToSessionServer(ConnectionSettings settings)
    {
        _messageQueue.Clear();
        (_connection, _isPinged, _lastSign) = (settings, false, _settings.Time.GetTimestamp());
        _client.Connect(settings.ServerIp, settings.Port);
        SetState(NetworkClientState.WaitConnectionApprove);
    }

    public void Disconnect()
    {
        _client.Disconnect();
        SetState(NetworkClientState.Disconnect);
    }

    public void Update()
    {
        _client.Tick(_settings.MaxMessagesPerTick);
        if (IsServerSilent())
        {
            _logger.LogInfo("failed to connect: the server doesn't answer");
            Disconnect();
        }

        while (State == NetworkClientState.Connected && _messageQueue.TryDequeue(out var message))
            SendNow(message);
    }

    private bool IsServerSilent()
    {
        TimeSpan? patience = State switch
        {
            NetworkClientState.WaitConnectionApprove => ApprovalTime,
            NetworkClientState.Connected when _isPinged => SilenceTime,
            _ => null,
        };
        return _settings.Time.GetElapsedTime(_lastSign) > patience;
    }

    private void SendConnectQuery()
    {
        if (State == NetworkClientState.WaitConnectionApprove && _connection is { } connection)
            SendNow(new ConnectQueryMessage { Id = ++_messageId, Version = connection.Version, Token = connection.Token, Auth = connection.Auth });
    }

    private void SendNow(BaseMessage message)
    {
        if (!_client.Send(message.Serialize(_settings.SerializerTypeModel)))
            _logger.LogWarning($"{message.GetType().Name} can't be sent: it is too large, or nobody is there");
    }

    /// <summary>A frame that makes no sense is left out; those after it are whole again.</summary>
    private void Receive(ReadOnlyMemory<byte> payload)
    {
        BaseMessage message;
        try
        {
            message = payload.Deserialize(_settings.SerializerTypeModel);
        }
        catch (InvalidDataException e)
        {
            _logger.LogError($"{e.Message} {e.InnerException?.Message}");
            return;
        }

        _isPinged |= message is NetworkPingMessage;
        if (State == NetworkClientState.Connected)
            _lastSign = _settings.Time.GetTimestamp();
        if (State == NetworkClientState.WaitConnectionApprove && message is ConnectMessage answer)
            Begin(answer.IsOK);
        else if (State is NetworkClientState.Connected or NetworkClientState.WaitConnectionApprove)
            OnMessage?.Invoke(message);
    }

    private void Begin(bool isApproved)
    {
        _lastSign = _settings.Time.GetTimestamp();
        if (!isApproved)
            _client.Disconnect(); // Else the refusal would hold until the server closes the line.
        SetState(isApproved ? NetworkClientState.Connected : NetworkClientState.Error);
    }

    private void SetState(NetworkClientState state)
    {
        _networkClientState = state;
        ClientStateWasChanged?.Invoke(State);
    }
}
