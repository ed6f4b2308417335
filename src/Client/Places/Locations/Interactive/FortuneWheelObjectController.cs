/*
 * Decides once the battle is inited whether the wheel and its keeper are present, by comparing the
 * player's battlepass level with a threshold. Early players get the keeper teleported far up and
 * the wheel deactivated, which also makes CheckUse false. For others the keeper is set on the
 * terrain and the wheel stays as it is.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A wheel of fortune. Neither it nor its keeper is there for a player who arrives early in the story.</summary>
public sealed class FortuneWheelObjectController : InteractibleObjectController
{
    private const int FirstStoryLevel = 10;
    private const string KeeperId = "brk2_npc_town_croupier";

    /// <summary>Metres, out of everybody's sight.</summary>
    private const float AwayHeight = 10000;

    public override string ControllerTag => "fortune_wheel";

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Listen(battleController, nameof(battleController.OnInited), ShowByLevel);
    }

    public override bool CheckUse() => Owner.ActiveSelf;

    private void ShowByLevel()
    {
        // The threshold itself is not early: level 9 hides both, level 10 shows them.
        var isEarly = BattleController.Player.BattlepassLevel < FirstStoryLevel;
        if (LocationModel.Characters.GetValues().FirstOrDefault(static one => one.AvatarId == KeeperId) is { } keeper)
        {
            var ground = BattleController.LocationController.LocationTerrain.SampleTerrain3(keeper.Position);
            keeper.Teleport(isEarly ? ground with { Y = AwayHeight } : ground);
        }

        if (!isEarly)
            return;

        IsActivationOverriden = true;
        // Taken off the nav mesh before the rebuild, so that the hidden wheel leaves no blocked
        // ground.
        SetNavMeshPlaced(false);
        BattleController.UpdateNavMesh();
        Owner.SetActive(false);
    }
}
