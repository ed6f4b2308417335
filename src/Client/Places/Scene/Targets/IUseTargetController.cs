namespace Murvel.Client.Places;

/// <summary>Something in a location that the player can use.</summary>
public interface IUseTargetController
{
    /// <summary>Chooses the use behaviour; without one it can't be used.</summary>
    string? ControllerTag { get; }

    /// <summary>What quests know it by.</summary>
    string? UseTargetId { get; }

    EntryPointContainer? EntryPointContainer { get; }

    /// <summary>Whether it can be used now.</summary>
    bool CheckUse();
}
