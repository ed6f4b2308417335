/*
 * Moves named props from a common root into numbered hands and back again. TakeItem notes where a
 * prop rested before it changes parent, and PutItem uses up that note to restore it. A prop or
 * hand that can't be found is logged, and the event then does nothing.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets clips take props and put them back. An event's text names the prop, its number the hand.</summary>
public sealed class GrabAnimationEvents : Component
{
    private readonly Dictionary<SceneObject, (Vector3 Position, Quaternion Rotation)> _itemsInitPositions = [];

    [Authored] private SceneObject _itemsRoot;
    [Authored] private SceneObject?[] _hands = [];

    public void TakeItem(ClipEvent happening)
    {
        if (FindItem(_itemsRoot, happening.Text) is not { } item || FindHand(happening.Number) is not { } hand)
            return;
        // A note that is already there stays, so the first resting place counts until the prop is
        // put back.
        _itemsInitPositions.TryAdd(item, (item.Transform.Position, item.Transform.Rotation));
        item.SetParent(hand);
    }

    public void PutItem(ClipEvent happening)
    {
        // Removing the note is part of the condition: a prop in the hand that was never taken by
        // TakeItem stays there.
        if (FindHand(happening.Number) is not { } hand || FindItem(hand, happening.Text) is not { } item
            || !_itemsInitPositions.Remove(item, out var rest))
            return;
        item.SetParent(_itemsRoot);
        item.Transform.SetWorld(rest.Position, rest.Rotation);
    }

    private SceneObject? FindItem(SceneObject root, string name)
    {
        var item = root.Find(name);
        if (item is null)
            Stage.Log.Warning($"{root.Name} hasn't {name}", this);
        return item;
    }

    private SceneObject? FindHand(int index)
    {
        // A negative index or one past the end gives null, just as an empty slot does; the warning
        // tells the two apart.
        var hand = _hands.ElementAtOrDefault(index);
        if (hand is null)
            Stage.Log.Warning(index >= 0 && index < _hands.Length ? $"bad hand[{index}]" : $"bad handIdx: {index}", this);
        return hand;
    }
}
