namespace Murvel.Shared.Network;

/// <summary>The first byte of every websocket frame.</summary>
public static class WsHandlerControlCodes
{
    public const byte Ping = 0;
    public const byte Payload = 1;
    public const byte Pair = 2;
    public const byte Error = 3;
    public const byte PairError = 4;
}
