/*
 * Creates arrows as copies of an authored prefab under its own object, so SetVisible shows or
 * hides them together; the caller keeps each arrow and hands it back for removal.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Holds the arrows that point at what serves the pinned task.</summary>
public sealed class BattlepassTaskTrackingFollowPointersController : ControllerBase
{
    [Authored] private FollowPointer _pointerPrefab;

    public bool IsVisible => Owner.ActiveSelf;

    public void SetVisible(bool visible) => Owner.SetActive(visible);

    public FollowPointer CreateFollowPointerView(BattleController battle)
    {
        var pointer = _pointerPrefab.Owner.Copy(Owner).Get<FollowPointer>()!;
        pointer.Init(battle);
        return pointer;
    }

    public void RemoveFollowPointerView(FollowPointer pointer)
    {
        // Disposed while its object still exists, then destroyed with it.
        pointer.Dispose();
        pointer.Owner.Destroy();
    }
}
