/*
 * Shows the collection of the nexus as a bar, and a checkmark once the upgrade can go ahead.
 * OnInit draws it once and then follows the collection's Changed event. A click that passes the
 * base's checks goes straight to the upgrade command.
 */
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>How far the nexus is on the way to its next level.</summary>
public sealed class NexusConstructionMarker : BuildingHud
{
    [Authored] private Image _progressBar;
    [Authored] private Image _icon;
    [Authored] private SceneObject _checkmark;
    [Authored] private SceneObject _background;

    protected override void OnInit(BuildingController building)
    {
        var tree = building.BattleController.World.NexusTree;
        // The current level serves as the index: at level 2 this reads index 2, the third entry.
        // The highest level is ruled out first, as there may be no entry beyond it.
        if (!tree.IsMaxLevel && tree.Description.LevelList[tree.CurrentLevel.Level].Icon is { Length: > 0 } icon)
            _icon.ShowSprite(icon);
        if (building.Building.Collection is not { } collection)
            return;
        Listen(collection, nameof(collection.Changed), SetFillPercent);
        SetFillPercent(collection);
    }

    /// <summary>There, it is upgraded if all has been brought.</summary>
    protected override void OnButtonClicked(BuildingController view) =>
        view.BattleController.PlayerCharacter.Command.UpgradeBuilding(view, view.Building, isPlayer: true, ownerLock: null);

    private void SetFillPercent(BuildingCollection collection)
    {
        _progressBar.FillAmount = collection.GetPercentToComplete();
        // The bar can be full while the checkmark is still missing, if the collection can't be
        // finalized yet.
        var isReady = collection.CheckComplete() && collection.CanBeFinalized;
        _checkmark.SetActive(isReady);
        _background.SetActive(!isReady);
    }
}
