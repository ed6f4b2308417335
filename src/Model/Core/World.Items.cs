using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <content>Items that the player keeps outside of any location.</content>
public sealed partial class World
{
    public PersistentInventoriesModel PersistentInventories { get; private set; } = null!;

    public JewelerModel RingsJeweler { get; private set; } = null!;

    public JewelerModel AmuletsJeweler { get; private set; } = null!;

    public GunsmithModel Gunsmith { get; private set; } = null!;

    public BankOfficerModel BankOfficer { get; private set; } = null!;

    /// <summary>Where each weapon that takes its hit states in turn stands. Its record is shared by all worlds.</summary>
    internal Dictionary<SerialWeaponHitStateSelector, int> CurrentHitStates { get; } = [];

    private void CreateJewelers(PlayerData data)
    {
        RingsJeweler =
            new(References.RingsJewelerDescription, data.RingsJeweler, PersistentInventories, JewelersDescription.RingsKey, this);
        AmuletsJeweler =
            new(References.AmuletsJewelerDescription, data.AmuletsJeweler, PersistentInventories, JewelersDescription.AmuletsKey, this);
    }
}
