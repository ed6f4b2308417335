/*
 * Runs the handshake and the outgoing queue on top of a FramedTcpClient. ConnectToSessionServer
 * opens the link; a later Update reports it as open, which sends the connect query. The server's
 * ConnectMessage then sets Connected or Error, and only in Connected does Update empty the queue.
 * Events and callbacks from the link arrive inside Update, so the fields here need no lock as long
 * as one thread makes the calls.
 */
using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Dialog;

/// <summary>The message connection over TCP. The server approves of it before anything is said.</summary>
public sealed class NetworkClient : INetworkClient
{
    private readonly Queue<BaseMessage> _messageQueue = new();
    private readonly NetworkClientSettings _settings;
    private readonly DialogLogger _logger;
    private readonly FramedTcpClient _client;
    private ConnectionSettings? _connection;
    private NetworkClientState _networkClientState;
    private uint _messageId;

    public NetworkClient(NetworkClientSettings settings, DialogLogger logger)
    {
        if (settings.MaxMessageSize < 1)
            throw new NotSupportedException("MaxMessageSize must be > 0");
        // With 0, Tick would report no event at all, not even that the link is open.
        if (settings.MaxMessagesPerTick < 1)
            throw new NotSupportedException("MaxMessagesPerTickmust be > 0");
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

    /// <summary>
    /// Checks the stored state against the link, which may have changed since. A stored Connected
    /// reads as Connecting while a new link opens, and as Disconnect once there is none; Error
    /// holds whatever the link does.
    /// </summary>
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
        // The first id is 1, which leaves 0 to mean "answers nothing". The count goes on across
        // connections, so a later one doesn't begin again at 1.
        return message.Id = ++_messageId;
    }

    public void ConnectToSessionServer(ConnectionSettings settings)
    {
        _messageQueue.Clear();
        _connection = settings;
        _client.Connect(settings.ServerIp, settings.Port);
        // Must follow Connect: without a link, State would turn WaitConnectionApprove into
        // Disconnect, and listeners would be told that.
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
        // MaxMessagesPerTick bounds what is received, not this loop. A message leaves the queue
        // before it is sent, so one that fails is logged and not tried again.
        while (State == NetworkClientState.Connected && _messageQueue.TryDequeue(out var message))
            SendNow(message);
    }

    private void SendConnectQuery()
    {
        // Goes round the queue, which stays shut until approval. A message queued while connecting
        // may thus have id 1 and the query id 2, though the query is sent first.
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

        // Only the ConnectMessage that settles the handshake is kept from listeners. Others, such
        // as an ErrorMessage before approval, are passed on; after Error or Disconnect they are
        // dropped.
        if (State == NetworkClientState.WaitConnectionApprove && message is ConnectMessage answer)
            SetState(answer.IsOK ? NetworkClientState.Connected : NetworkClientState.Error);
        else if (State is NetworkClientState.Connected or NetworkClientState.WaitConnectionApprove)
            OnMessage?.Invoke(message);
    }

    private void SetState(NetworkClientState state)
    {
        _networkClientState = state;
        // Raises the derived State rather than the stored value, so listeners hear what a reader
        // of State would see.
        ClientStateWasChanged?.Invoke(State);
    }
}
