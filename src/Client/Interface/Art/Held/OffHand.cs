using Murvel.Platform.Animation;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>
/// Keeps this object in the left hand, although every item hangs on the right one. While it is shown, the holder's animator has
/// "OffHand" set, which tells a bow from a carried box: both use move mode 8.
/// </summary>
public sealed class OffHand : Component
{
    private static readonly int Parameter = Animator.Hash("OffHand");

    private Skeleton? _holder;
    private Transform? _grip;

    protected override void OnLateUpdate()
    {
        // A pooled item goes from one character to the next.
        if (Owner.Up<Skeleton>() is var holder && holder != _holder)
            ChangeHolder(holder);
        if (_grip is not null)
            (Transform.Position, Transform.Rotation) = (_grip.Position, _grip.Rotation);
    }

    protected override void OnDisable() => ChangeHolder(null);

    private void ChangeHolder(Skeleton? holder)
    {
        _holder?.Get<Animator>()?.SetBool(Parameter, false);
        (_holder, _grip) = (holder, holder?.Find("grip_l"));
        _holder?.Get<Animator>()?.SetBool(Parameter, true);
    }
}
