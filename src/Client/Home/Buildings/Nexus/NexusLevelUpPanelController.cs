using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Lists the bonuses of the nexus's new level for a few seconds, at the foot of the screen: the new tree is to be seen.</summary>
public sealed class NexusLevelUpPanelController : ControllerBase
{
    private const float Seconds = 5;

    [Authored] private SceneObject _itemsRoot;
    [Authored] private Text _bonusItemPrefab;

    public static void Create(NexusBuildingController nexus)
    {
        var line = nexus.BattleController.BattleUiController.Container.MainUiController.Container.QuickLootController.Owner.Parent!;
        var panel = nexus.Manager.AssetManager.Instantiate<NexusLevelUpPanelController>("@NexusLevelUpDialog", line);
        panel?.Owner.Index = 0;
        panel?.Setup(nexus.BattleController.World.NexusTree);
    }

    /// <summary>Whoever opens the builder meanwhile reads it afterwards.</summary>
    protected override void OnEnable() => Run(DestroyWithDelay());

    private void Setup(NexusTreeModel tree)
    {
        foreach (var persist in tree.CurrentLevel.Persists)
            _bonusItemPrefab.Copy(_itemsRoot).SetLocalizedText(tree.GetPersistLocalizedDescription(persist));
    }

    private IEnumerator DestroyWithDelay()
    {
        yield return Wait.Seconds(Seconds);
        Owner.Destroy();
    }
}
