/*
 * Lets the game use a connection without knowing whether the system's or a web page's websockets
 * carry it.
 */
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>A message connection, however it is made; see <see cref="WsClient"/>.</summary>
public interface IWebsocketClient : IDisposable
{
    bool IsConnected { get; }

    /// <summary>
    /// Add handlers with +=: a plain assignment drops those already there, such as the one by which
    /// WebglWsClient aborts waiting requests.
    /// </summary>
    Action? OnDisconnect { get; set; }

    Action? OnCmdWorkHandler { get; set; }

    Action<bool>? OnConnectHandler { get; set; }

    void StartConnection();

    void Update();

    void Disconnect();

    void SendCommand(object message);

    void SendRequest<TReq, TAns>(TReq request, Action<TAns> onSuccess, Action<WsClient.ResponseFailed> onFailed)
        where TReq : class
        where TAns : class;

    void SetCommandHandler<T>(Action<T> handler)
        where T : class;
}
