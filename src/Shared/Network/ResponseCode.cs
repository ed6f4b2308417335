namespace Murvel.Shared.Network;

/// <summary>How a paired request ended on the server.</summary>
public enum ResponseCode : byte
{
    Ok = 0,
    InternalError = 1,
    ClanVersionMismatch = 2,
    ClientDenied = 4,
    ClientNotAuthorized = 5,
    AccessDenied = 6,
    ClanBaseRevisionMismatch = 7,
    BuildingPositionError = 8,
    ClanIsFull = 9,
}
