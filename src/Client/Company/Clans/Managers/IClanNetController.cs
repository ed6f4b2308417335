using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Company;

/// <summary>The client's one connection to the clan server. All that it reports comes from <see cref="Update"/>.</summary>
public interface IClanNetController
{
    /// <summary>An attempt to connect has ended, and how.</summary>
    event Action<bool>? OnConnectionChanged;

    /// <summary>An open connection has closed.</summary>
    event Action? OnDisconnected;

    bool IsConnected { get; }

    bool IsConnecting { get; }

    void Init(GameManager manager, IClanManager clanManager);

    /// <summary>Does nothing while the player can't have a clan yet, or isn't in a place from which clans can be reached.</summary>
    void Connect();

    void Disconnect();

    void Update();

    /// <summary>Calls back exactly one of the two; without a connection that is the second one, at once.</summary>
    void SendRequest<TRequest, TReply>(TRequest request, Action<TReply>? onSuccess, Action<WsClient.ResponseFailed>? onFail)
        where TRequest : class
        where TReply : class;

    /// <summary>Expects no answer. It is lost without a connection.</summary>
    void SendCommand<TCommand>(TCommand command)
        where TCommand : class;

    void AddHandler<T>(Action<T> handler)
        where T : class;

    void RemoveHandler<T>(Action<T> handler)
        where T : class;

    void Dispose();
}
