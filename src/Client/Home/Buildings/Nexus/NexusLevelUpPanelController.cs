using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Lists the bonuses of the nexus's new level for a few seconds, at the foot of the screen: the new tree is to be seen.</summary>
public sealed class NexusLevelUpPanelController : ControllerBase
{
    private const float Seconds = 5;

    /// <summary>Metres, after which the player has moved on and has no more use for it.</summary>
    private const float Stroll = 6;

    [Authored] private SceneObject _itemsRoot;
    [Authored] private Text _bonusItemPrefab;

    private CharacterModel? _player;
    private Vector3 _start;

    public static void Create(NexusBuildingController nexus)
    {
        var line = nexus.BattleController.BattleUiController.Container.MainUiController.Container.QuickLootController.Owner.Parent!;
        var panel = nexus.Manager.AssetManager.Instantiate<NexusLevelUpPanelController>("@NexusLevelUpDialog", line);
        panel?.Owner.Index = 0;
        panel?.Setup(nexus.BattleController.World);
    }

    /// <summary>Whoever opens the builder meanwhile reads it afterwards.</summary>
    protected override void OnEnable() => Run(DestroyWithDelay());

    private void Setup(World world)
    {
        (_player, _start) = (world.Player.Character, world.Player.Character.Position);
        var tree = world.NexusTree;
        foreach (var persist in tree.CurrentLevel.Persists)
            _bonusItemPrefab.Copy(_itemsRoot).SetLocalizedText(tree.GetPersistLocalizedDescription(persist));
    }

    private IEnumerator DestroyWithDelay()
    {
        var end = Stage.Time.Now + Seconds;
        while (Stage.Time.Now < end && _player?.Position.IsInRangeXZ(_start, Stroll) != false)
            yield return null;
        Owner.Destroy();
    }
}
