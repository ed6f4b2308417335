/*
 * Puts a panel with one row for each bonus of the current level over the nexus and removes it
 * after five seconds. Create does the whole setup and then leaves the panel to its own routine,
 * which destroys it. Callers get nothing back and so have no handle to close it early.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Lists the bonuses of the nexus's new level over it for a few seconds.</summary>
public sealed class NexusLevelUpPanelController : ControllerBase
{
    private const float Seconds = 5;

    [Authored] private FollowUi _followUi;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private LevelUpBonusPanelController _bonusItemPrefab;

    public static void Create(NexusBuildingController nexus)
    {
        var ui = nexus.BattleController.BattleUiController.Container;
        // If the panel can't be made, it is left out without an error.
        if (nexus.Manager.AssetManager.Instantiate<NexusLevelUpPanelController>("@NexusLevelUpDialog", ui.HudCanvas.Owner) is not { } panel)
            return;
        panel._followUi.Init(nexus.Manager, ui.MainCamera);
        panel._followUi.Follow(nexus.Origin, Vector3.UnitY * nexus.HudOffset);
        var tree = nexus.BattleController.World.NexusTree;
        // Takes in all bonuses, also those that FxShowDialogLabels keeps out of the celebration's
        // labels.
        foreach (var persist in tree.CurrentLevel.Persists)
            panel._bonusItemPrefab.Copy(panel._itemsRoot).Setup(tree.GetPersistLocalizedDescription(persist));
        panel.Run(panel.DestroyWithDelay());
    }

    private IEnumerator DestroyWithDelay()
    {
        yield return Wait.Seconds(Seconds);
        // The follower is released before the object that it belongs to is destroyed.
        _followUi.Dispose();
        Owner.Destroy();
    }
}
