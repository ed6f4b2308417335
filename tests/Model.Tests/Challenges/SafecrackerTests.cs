/*
 * Checks that a safe is cracked by the clock, is filled once and keeps what was left in it. The
 * tests set a safe, finish the cracking and look at the loot object that stands for it. Reloads
 * and travels in between force the model to restore itself from its saved state.
 */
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
        // A hundred of the 300 seconds pass while the game is closed, which leaves 200.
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
        // With no safe set, finishing must not fill the emptied object.
        Safecracker.FinishCracking();
        Assert.True(safe.Inventories.IsEmpty());
    }

    [Fact]
    public void WhatIsLeftInTheSafeIsThereWhenTheFairHasBeenMadeAnew()
    {
        var fair = _test.Travel("home_to_fair");
        Safecracker.SetSafe("survey_safe");
        Safecracker.FinishCracking();
        var left = Contents();
        Assert.NotEmpty(left);

        _test.Travel("fair_to_home");
        // After this long absence the fair is built as a new object, so the contents can't simply
        // survive in the old one.
        _test.Clock.Now += 10_000;
        Assert.NotSame(fair, _test.Travel("home_to_fair"));
        Assert.Equal(left, Contents());

        _test.Reload();
        _test.EnterLocation();
        Assert.Equal(left, Contents());
        Assert.All(Safecracker.GetSaveLootObject()!.Inventories.Cells, static cell => Assert.True(cell.IsTakeOnly));

        // Empty cells give a null id, which OfType drops.
        List<string> Contents() =>
            [.. Safecracker.GetSaveLootObject()!.Inventories.Cells.Select(static cell => cell.Stack?.Id).OfType<string>()];
    }
}
