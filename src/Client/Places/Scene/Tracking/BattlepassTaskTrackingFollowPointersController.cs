using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Holds the arrows that point at what serves the pinned task.</summary>
public sealed class BattlepassTaskTrackingFollowPointersController : ControllerBase
{
    [Authored] private TaskFollowPointer _pointerPrefab;
    [Authored] private CanvasGroup _canvasGroup;

    private readonly Stack<TaskFollowPointer> _free = new();
    private BattleController? _battle;

    public bool IsVisible => Owner.ActiveSelf;

    public void SetVisible(bool visible) => Owner.SetActive(visible);

    public TaskFollowPointer AcquireFollowPointer(BattleController battle)
    {
        _battle = battle;
        if (_free.TryPop(out var pointer))
            return pointer;

        pointer = _pointerPrefab.Owner.Copy(Owner).Get<TaskFollowPointer>()!;
        pointer.Init(battle);
        pointer.Compass = battle.BattleUiController.Container.TutorialUi.Compass;
        return pointer;
    }

    public void ReleaseFollowPointer(TaskFollowPointer pointer)
    {
        pointer.Stop();
        _free.Push(pointer);
    }

    // In a fight they would lie over the enemy.
    protected override void OnUpdate() => _canvasGroup.Alpha = _battle is { IsPlaying: true, Player: var player } && player.IsCombatState() ? 0 : 1;
}
