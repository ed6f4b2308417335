/*
 * Keeps, for each key, the list of owner contributions together with its sum. SetModifier and
 * ResetModifier edit the list through DynamicModifier and then store list and sum again, so GetSum
 * is a single lookup. The subclass decides in Sum how the contributions of one key combine.
 */
namespace Murvel.Model.Characters;

/// <summary>A stat with one amount per key, each the sum of what its owners contribute.</summary>
public abstract class KeyedStatModel<TKey>
    where TKey : class
{
    private readonly Dictionary<TKey, (List<DynamicModifier>? Modifiers, float Sum)> _entries = [];

    public void SetModifier(TKey key, object owner, float value)
    {
        var modifiers = _entries.GetValueOrDefault(key).Modifiers;
        DynamicModifier.GetDynamicModifier(ref modifiers, owner).Modifier = value;
        _entries[key] = (modifiers, Sum(modifiers));
    }

    public void ResetModifier(TKey key, object owner)
    {
        var modifiers = _entries.GetValueOrDefault(key).Modifiers;
        DynamicModifier.ResetDynamicModifier(ref modifiers, owner);
        // With no list left the key is dropped, and GetSum then gets 0 from the default tuple.
        if (modifiers == null)
            _entries.Remove(key);
        else
            _entries[key] = (modifiers, Sum(modifiers));
    }

    protected float GetSum(TKey? key) => key == null ? 0 : _entries.GetValueOrDefault(key).Sum;

    protected abstract float Sum(List<DynamicModifier> modifiers);
}
