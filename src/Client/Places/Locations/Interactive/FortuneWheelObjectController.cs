using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A wheel of fortune. It isn't there for a player who arrives early in the story.</summary>
public sealed class FortuneWheelObjectController : InteractibleObjectController
{
    private const int FirstStoryLevel = 10;

    public override string ControllerTag => "fortune_wheel";

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Listen(battleController, nameof(battleController.OnInited), HideIfEarly);
    }

    public override bool CheckUse() => Owner.ActiveSelf;

    private void HideIfEarly()
    {
        if (BattleController.Player.BattlepassLevel >= FirstStoryLevel)
            return;

        IsActivationOverriden = true;
        SetNavMeshPlaced(false);
        BattleController.UpdateNavMesh();
        Owner.SetActive(false);
    }
}
