namespace Murvel.Shared.Network.Dialog;

/// <summary>Stands in for a server that lets everybody in and says nothing, for tests and for work without one.</summary>
public sealed class NetworkClientMock : INetworkClient
{
    private readonly Queue<BaseMessage> _messageQueue = new();
    private uint _messageId;
    private bool _isActive;

    /// <summary>Never raised.</summary>
    public event Action<BaseMessage>? OnMessage
    {
        add { }
        remove { }
    }

    /// <inheritdoc cref="OnMessage"/>
    public event Action<NetworkClientState>? ClientStateWasChanged
    {
        add { }
        remove { }
    }

    public NetworkClientState State => _isActive ? NetworkClientState.Connected : NetworkClientState.Disconnect;

    /// <summary>What would have been sent since the connection began.</summary>
    public IReadOnlyCollection<BaseMessage> Sent => _messageQueue;

    public uint Send(BaseMessage message)
    {
        _messageQueue.Enqueue(message);
        return message.Id = ++_messageId;
    }

    public void ConnectToSessionServer(ConnectionSettings settings)
    {
        _isActive = true;
        _messageQueue.Clear();
        Send(new ConnectQueryMessage { Token = settings.Token });
    }

    /// <summary>Nothing ends this connection.</summary>
    public void Disconnect()
    {
    }

    public void Update()
    {
    }
}
