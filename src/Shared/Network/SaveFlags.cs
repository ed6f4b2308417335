namespace Murvel.Shared.Network;

/// <summary>What kinds of save demands an upload answers; goes to the server as a number.</summary>
[Flags]
public enum SaveFlags
{
    None = 0,
    Default = 1,
    GameLogic = 2,
    Shop = 4,
    ServerResources = 8,
}
