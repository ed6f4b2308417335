using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Holds the arrows that point at what serves the pinned task.</summary>
public sealed class BattlepassTaskTrackingFollowPointersController : ControllerBase
{
    [Authored] private FollowPointer _pointerPrefab;

    private readonly Stack<FollowPointer> _free = new();

    public bool IsVisible => Owner.ActiveSelf;

    public void SetVisible(bool visible) => Owner.SetActive(visible);

    public FollowPointer AcquireFollowPointer(BattleController battle)
    {
        if (_free.TryPop(out var pointer))
            return pointer;

        pointer = _pointerPrefab.Owner.Copy(Owner).Get<FollowPointer>()!;
        pointer.Init(battle);
        return pointer;
    }

    public void ReleaseFollowPointer(FollowPointer pointer)
    {
        pointer.Stop();
        _free.Push(pointer);
    }
}
