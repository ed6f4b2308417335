namespace Murvel.Model.Company;

/// <summary>Whether the clan server can be used.</summary>
public enum ClanSystemState
{
    Ok,
    Unavailable,
    WrongClientVersion,
}
