using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>Why a request was not granted. The client gets the code and the text.</summary>
public sealed class ClanRefusal(ResponseCode code, string message) : Exception(message)
{
    public ClanRefusal(string message)
        : this(ResponseCode.AccessDenied, message)
    {
    }

    public ResponseCode Code { get; } = code;

    public static void ThrowUnless(ResponseCode code)
    {
        if (code != ResponseCode.Ok)
            throw new ClanRefusal(code, "not possible");
    }
}
