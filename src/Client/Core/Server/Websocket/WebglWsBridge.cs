using System.Globalization;

namespace Murvel.Client.Core;

/// <summary>Brings the page's events to the sockets that they are about.</summary>
public sealed class WebglWsBridge
{
    private const char Separator = '|';

    private readonly Dictionary<int, PageWebSocket> _sockets = [];

    public WebglWsBridge(IPageSockets page)
    {
        Page = page;
        page.SetReceiver(OnWsEvent);
    }

    public IPageSockets Page { get; }

    internal void Add(int socketId, PageWebSocket socket)
    {
        lock (_sockets)
            _sockets[socketId] = socket;
    }

    internal void Remove(int socketId)
    {
        lock (_sockets)
            _sockets.Remove(socketId);
    }

    /// <summary>An id, one of the words "open", "close", "error" and "message", and a payload that may hold separators too.</summary>
    private void OnWsEvent(string text)
    {
        if (text.Split(Separator, 3) is not [var id, var type, var payload]
            || !int.TryParse(id, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var socketId))
            return;

        PageWebSocket? socket;
        lock (_sockets)
            socket = _sockets.GetValueOrDefault(socketId);
        socket?.Receive(type, payload);
    }
}
