using Murvel.Model.Places;

namespace Murvel.Model.Tests.Challenges;

public sealed class SafecrackerTests
{
    private readonly TestWorld _test = new();

    private SafecrackerModel Safecracker => _test.World.Safecracker;

    [Fact]
    public void CrackingGoesOnWhileTheGameIsClosedAndFillsTheSafeOnce()
    {
        Safecracker.SetSafe("survey_safe");
        Assert.Equal(300, Safecracker.GetRemainingTime());
        Safecracker.StartCracking();
        _test.Reload(100);
        Assert.Equal((true, 200), (Safecracker.IsSafeCracking, Safecracker.GetRemainingTime()));

        var kind = _test.References.LootObjects[Safecracker.Description.SafeLootObjectId];
        var safe = _test.Location.CreateLootObject(new LootObjectSettingsProvider { World = _test.World, LootObjectDescription = kind });
        Safecracker.FinishCracking();
        Assert.False(safe.Inventories.IsEmpty());
        safe.Inventories.ClearCells();
        Safecracker.FinishCracking();
        Assert.True(safe.Inventories.IsEmpty() && Safecracker.IsSafeOpen && !Safecracker.IsSafeCracking);

        Safecracker.SetSafe(null);
        Safecracker.FinishCracking();
        Assert.True(safe.Inventories.IsEmpty());
    }
}
