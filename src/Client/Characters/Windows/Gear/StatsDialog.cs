/*
 * Hosts the stats panel and the list of pocket pets in one dialog and passes its own life cycle on
 * to both. OnInit builds them with the manager, OnShow and OnHide open and close them together,
 * and OnDispose releases them. OnShow also sets up the backpack beside them for work with the worn
 * gear.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>The player's character, gear and stats, beside the backpack.</summary>
[TypeKey<DialogController>(StatsDialog.Id)]
public sealed class StatsDialog : DialogPanelController
{
    public const string Id = "stats";

    [Authored] private StatsPanel _statsPanel;

    /// <summary>
    /// Assigned in OnInit, so showing, hiding and disposing all rely on OnInit having run.
    /// </summary>
    private PetListWidget _pocketPets = null!;

    public override bool RequireBackpack => true;

    public override bool RequirePocketPets => true;

    public override void SelectDefaultControl() => SelectInBackpack();

    protected override void OnInit()
    {
        _statsPanel.Init(_manager);
        _pocketPets = new PetListWidget().UsePocketPetCellsView(this).UsePocketPetsModel().AddSelection(null)
            .AddPetTooltip(new DefaultPetTooltip(), new PocketPetLockedCellTooltip()).AddSounds().Init(_manager);
    }

    protected override void OnDispose()
    {
        _statsPanel.Dispose();
        _pocketPets.Dispose();
    }

    protected override void OnShow()
    {
        Backpack.GamepadHints.Setup(GamepadInventoryHints.Mode.Stats);
        // The worn gear goes where the backpack otherwise takes loot inventories, so the equipment
        // is the inventory it faces here.
        Backpack.SetLootInventories(_manager.RunningPlayer.Character.Equip);
        _statsPanel.Show();
        _pocketPets.Show();
    }

    protected override void OnHide()
    {
        _statsPanel.Hide();
        _pocketPets.Hide();
    }
}
