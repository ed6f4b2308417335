/*
 * Wraps a network client so that a request can be sent together with a callback for its answer.
 * Start prepares the serializer and connects, SendAsync files the callback under the message's id,
 * and Update lets the network client deliver what has arrived. Each delivered message runs the
 * callback its ResponseTo names, if there is one, and then goes to the message processor.
 */
namespace Murvel.Shared.Network.Dialog;

/// <summary>A message connection with the application's own messages.</summary>
public abstract class DialogClient
{
    private readonly INetworkClient _networkClient;
    private readonly IClientMessageProcessor _messageProcessor;
    private readonly Dictionary<uint, Action<BaseMessage>> _callbacks = [];
    private bool _protobufTypesInitialized;

    protected DialogClient(NetworkClientSettings settings, IClientMessageProcessor messageProcessor)
    {
        _messageProcessor = messageProcessor;
        _networkClient = settings.IsMockValidationServer ? new NetworkClientMock() : new NetworkClient(settings, Logger);
        _networkClient.OnMessage += OnServerMessage;
        _networkClient.ClientStateWasChanged += state => ClientStateWasChanged?.Invoke(state);
    }

    public event Action<NetworkClientState>? ClientStateWasChanged;

    public DialogLogger Logger { get; } = new();

    public NetworkClientState State => _networkClient.State;

    public void Start(ConnectionSettings settings)
    {
        // Runs once per client. The flag is set only after it returns, so an exception here leaves
        // it to the next Start.
        if (!_protobufTypesInitialized)
            InitProtobufSerialization();
        _protobufTypesInitialized = true;
        _callbacks.Clear();
        _networkClient.ConnectToSessionServer(settings);
    }

    public void Update() => _networkClient.Update();

    /// <param name="callback">Gets the answer, if one comes.</param>
    /// <returns>The id of the message, which its answer names.</returns>
    public uint SendAsync(BaseMessage message, Action<BaseMessage>? callback = null)
    {
        var id = _networkClient.Send(message);
        // Adding the callback after Send loses no answer: Send only queues, and messages are
        // delivered in Update.
        if (callback is not null)
            _callbacks.Add(id, callback);
        return id;
    }

    public void Release()
    {
        _networkClient.Disconnect();
        _callbacks.Clear();
    }

    /// <summary>Makes the application's messages known to the serializer, before the first connection.</summary>
    protected abstract void InitProtobufSerialization();

    private void OnServerMessage(BaseMessage message)
    {
        if (message is ErrorMessage error)
            Logger.LogError(error.Message ?? "");
        // Removed before it is called, so a callback runs once at most. Ids begin at 1, so a
        // ResponseTo of 0 finds none.
        if (_callbacks.Remove(message.ResponseTo, out var callback))
            callback(message);
        _messageProcessor.ConvertMessage(message);
    }
}
