namespace Murvel.Client.Core;

/// <summary>The websockets of a web page that the game runs in.</summary>
public interface IPageSockets
{
    /// <param name="onWsEvent">Hears of all sockets, in texts such as "3|message|AQID"; see <see cref="WebglWsBridge"/>.</param>
    void SetReceiver(Action<string> onWsEvent);

    /// <returns>The socket's id; negative if there can't be one.</returns>
    int Create(string url);

    void Connect(int socketId);

    void Send(int socketId, byte[] data, int length);

    void Close(int socketId);
}
