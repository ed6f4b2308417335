namespace Murvel.Model.Core;

/// <content>Items that the player keeps outside of any location.</content>
public sealed partial class World
{
    public PersistentInventoriesModel PersistentInventories { get; private set; } = null!;

    public BankOfficerModel BankOfficer { get; private set; } = null!;

    /// <summary>Where each weapon that takes its hit states in turn stands. Design records can't keep that: all worlds share them.</summary>
    internal Dictionary<SerialWeaponHitStateSelector, int> CurrentHitStates { get; } = [];
}
