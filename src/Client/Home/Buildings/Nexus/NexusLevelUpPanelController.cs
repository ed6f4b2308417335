using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Lists the bonuses of its new level over the nexus, for a few seconds.</summary>
public sealed class NexusLevelUpPanelController : ControllerBase
{
    private const float Seconds = 5;

    [Authored] private FollowUi _followUi;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private Text _bonusItemPrefab;

    public static void Create(NexusBuildingController nexus)
    {
        var ui = nexus.BattleController.BattleUiController.Container;
        nexus.Manager.AssetManager.Instantiate<NexusLevelUpPanelController>("@NexusLevelUpDialog", ui.HudCanvas.Owner)
            ?.Setup(nexus, ui.MainCamera);
    }

    private void Setup(NexusBuildingController nexus, Camera camera)
    {
        var tree = nexus.BattleController.World.NexusTree;
        foreach (var persist in tree.CurrentLevel.Persists)
            _bonusItemPrefab.Copy(_itemsRoot).SetLocalizedText(tree.GetPersistLocalizedDescription(persist));
        _followUi.Init(nexus.Manager, camera);
        _followUi.Follow(nexus.Origin, Vector3.UnitY * nexus.HudOffset);
        Run(DestroyWithDelay());
    }

    private IEnumerator DestroyWithDelay()
    {
        yield return Wait.Seconds(Seconds);
        Owner.Destroy();
    }
}
