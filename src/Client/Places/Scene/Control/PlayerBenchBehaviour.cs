using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Whoever stands at a workbench works there, takes what is finished, and goes on with what is queued next; then comes the next
/// workbench at which something was ordered. Steering ends all of it.
/// </summary>
public sealed class PlayerBenchBehaviour(BattleController battle) : PlayerBehaviour(battle)
{
    /// <summary>Seconds between standing still and setting to work.</summary>
    private const float Pause = 0.4f;

    /// <summary>Metres. Nobody is sent across the whole island.</summary>
    private const float LongestWay = 40;

    private readonly List<WorkbenchBuildingModel> _errands = [];
    private WorkbenchBuildingModel? _bench;
    private float _stood;

    /// <summary>The player has worked here, and waits for the result.</summary>
    private bool _hasWorked;

    /// <summary>How long the queue was at the last try to take something. It isn't repeated while the backpack is full.</summary>
    private int _lengthTried;

    private PlayerUseBehaviors Uses => Battle.PlayerController.UseBehaviors;

    private bool IsIdle =>
        PlayerModel is
        {
            IsDead: false, Actions.IsEmpty: true,
            States: { Auto.Activated: false, Dragbox.Activated: false, Cinematic.Activated: false },
        }
        && !Owner.Command.IsActive && !Uses.IsResting && !Player.IsCombatState() && !Player.Invasion.CheckProcessing()
        && Battle.BattleUiController is { State: BattleUiState.Default, Container.ConversationController.IsActive: false }
        && !Manager.DialogsManager.HasDialogs;

    /// <summary>Something has been queued there, perhaps from afar.</summary>
    public void OnOrdered(WorkbenchBuildingModel bench)
    {
        if (!_errands.Contains(bench))
            _errands.Add(bench);
    }

    /// <summary>Whether the player goes there by themselves to work on what was ordered.</summary>
    public bool IsInReach(WorkbenchBuildingModel bench) => FindView(bench) is not null;

    public override void Update(double dt)
    {
        var target = Uses.CurrentTarget as IBuildingUseTarget;
        var bench = target?.Building as WorkbenchBuildingModel;
        var isSteered = PlayerModel.Movement.Direction is not null;
        if (isSteered)
        {
            _errands.Clear();
            if (Owner.Command.IsCurrentOwner(this))
                Owner.Command.Stop();
        }

        if (isSteered || bench != _bench)
            (_bench, _stood, _hasWorked, _lengthTried) = (bench, 0, false, 0);
        if (PlayerModel.Actions.Peek() is ManualCraftAction)
            (_hasWorked, _lengthTried) = (true, 0);
        _stood = IsIdle ? _stood + (float)dt : 0;
        if (_stood < Pause || (bench is not null && TryGoOn(target!, bench)))
            return;

        while (_errands.Count > 0 && !Owner.Command.IsActive)
        {
            if (NeedsHands(_errands[0]) && FindView(_errands[0]) is { } view)
                Owner.Command.ManualCraft(view, _errands[0], isPlayer: true, ownerLock: this);
            _errands.RemoveAt(0);
        }
    }

    private static bool IsForHands(WorkbenchBuildingModel bench) =>
        bench is { IsBroken: false, Workbench.Description: { ManualCraft: true, DisablePlayerWork: false } };

    private static bool NeedsHands(WorkbenchBuildingModel bench) =>
        IsForHands(bench) && !bench.HasWorkWithWorkers && bench.Workbench.ShouldAssignWorkers();

    private bool TryGoOn(IBuildingUseTarget target, WorkbenchBuildingModel bench)
    {
        if (NeedsHands(bench))
        {
            Owner.Command.ManualCraft(target, bench, isPlayer: true, ownerLock: this);
            return true;
        }

        if (!IsForHands(bench) || bench.Workbench is not RegularWorkbench workbench || workbench.ShouldAssignWorkers() || !workbench.GotOutput())
            return false;
        var length = workbench.CraftQueue.Count;
        if (length == _lengthTried || !(_hasWorked || length > 1))
            return false;

        _lengthTried = length;
        Owner.Command.QuickCraftGather(target, bench, isPlayer: true, ownerLock: this);
        return true;
    }

    private IBuildingUseTarget? FindView(WorkbenchBuildingModel bench) =>
        Battle.FindBuildingView(bench) is IBuildingUseTarget view && view.CheckUse()
        && view.GetOrigin().Position.IsInRangeXZ(PlayerModel.Position, LongestWay)
            ? view
            : null;
}
