namespace Murvel.Shared.Network.Dialog;

/// <summary>Sends and receives whole messages; its owner calls <see cref="Update"/> once a frame, and hears of everything there.</summary>
public interface INetworkClient
{
    event Action<BaseMessage>? OnMessage;

    /// <summary>Raised for every state that is entered, also for the same one again.</summary>
    event Action<NetworkClientState>? ClientStateWasChanged;

    NetworkClientState State { get; }

    /// <summary>Queues a message until the connection is approved.</summary>
    /// <returns>The id that the message was given.</returns>
    uint Send(BaseMessage message);

    /// <summary>Drops the queue and begins a new connection.</summary>
    void ConnectToSessionServer(ConnectionSettings settings);

    void Disconnect();

    void Update();
}
