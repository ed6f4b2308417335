/*
 * Checks the player's filters for automatic use of items, by type and by tier. The tests flip
 * switches on the settings, change the VIP time or reload the world, and then read which of four
 * sample items are still enabled.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Characters;

public class AutoUseSettingsTests
{
    private static readonly string[] Items =
        ["mur_consumable_primary_berry_1", "mur_consumable_primary_herb_1", "mur_consumable_primary_herb_2", "mur_tools_axe_2"];

    private readonly TestWorld _test = new();

    /// <summary>
    /// Looked up through the player at each use, so that after a reload the tests read the loaded
    /// settings and not an instance from before.
    /// </summary>
    private AutoUseSettingsModel Settings => _test.Player.AutoUseSettings;

    private IEnumerable<bool> Enabled => Items.Select(Settings.IsStackEnabled);

    [Fact]
    public void FiltersAreSavedAndHoldOnlyForAVip()
    {
        _test.SetVip(10);
        Settings.SwitchTypeEnabled("food");
        Settings.SwitchTierEnabled(2);
        _test.Reload();
        // The berry is stopped as food and the second herb by its tier; the axe stays enabled
        // although its id ends in 2 as well.
        Assert.Equal([false, true, false, true], Enabled);
        Assert.True(Settings.IsAnyStackFiltered());

        // 12 outlasts the 10 of VIP time, and the filters stop applying.
        _test.Advance(12);

        Assert.Equal([true, true, true, true], Enabled);
        Assert.False(Settings.IsAnyStackFiltered());
    }

    [Fact]
    public void OneSwitchUndoesAnyNumberMadeWithoutVip()
    {
        Settings.SwitchTypeEnabled("herb");
        Settings.SwitchTypeEnabled("herb");
        _test.SetVip(10);
        // Without VIP the second switch did not undo the first: both herbs are off once VIP
        // begins.
        Assert.Equal([true, false, false, true], Enabled);

        Settings.SwitchTypeEnabled("herb");

        Assert.False(Settings.IsAnyStackFiltered());
    }
}
