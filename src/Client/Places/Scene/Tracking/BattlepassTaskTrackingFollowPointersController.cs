using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Holds the arrows that point at what serves the pinned task.</summary>
public sealed class BattlepassTaskTrackingFollowPointersController : ControllerBase
{
    [Authored] private TaskFollowPointer _pointerPrefab;

    private readonly Stack<TaskFollowPointer> _free = new();

    public bool IsVisible => Owner.ActiveSelf;

    public void SetVisible(bool visible) => Owner.SetActive(visible);

    public TaskFollowPointer AcquireFollowPointer(BattleController battle)
    {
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
}
