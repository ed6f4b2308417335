using Murvel.Model.Company;
using Murvel.Shared.Network;

namespace Murvel.Client.Company;

public static class ClanSystemStateHelper
{
    public static ClanSystemState GetState(ResponseCode code) => code switch
    {
        ResponseCode.Ok => ClanSystemState.Ok,
        ResponseCode.ClanVersionMismatch => ClanSystemState.WrongClientVersion,
        _ => ClanSystemState.Unavailable,
    };

    /// <summary>A request that nobody answered has no code, and isn't a sign that all is well.</summary>
    public static ClanSystemState GetState(WsClient.ResponseFailed failure) =>
        failure.ErrorCode == ResponseCode.Ok ? ClanSystemState.Unavailable : GetState(failure.ErrorCode);
}
