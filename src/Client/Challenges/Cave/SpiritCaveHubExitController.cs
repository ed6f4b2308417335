using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Places;

namespace Murvel.Client.Challenges;

/// <summary>The way from the hub to the rooms, which is open during a run.</summary>
public sealed class SpiritCaveHubExitController : SpiritCaveEntranceBaseController
{
    protected override bool IsPassable => Model.IsActive;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Listen(battleController, nameof(battleController.OnInited), UpdateState);
        Listen(Model, nameof(Model.OnStart), OnRunStart);
        Listen(Model, nameof(Model.OnFinish), UpdateState);
        Listen(Model, nameof(Model.OnCancel), UpdateState);
    }

    /// <summary>The rooms are saved as the last run left them, with their chests emptied.</summary>
    private void OnRunStart()
    {
        if (Route is not null)
            BattleController.World.GlobalMap.RemoveLocation(Route.Location.Id, Route.Level);
        UpdateState();
    }
}
