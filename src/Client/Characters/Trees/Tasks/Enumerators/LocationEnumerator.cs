/*
 * Walks Source with a cursor of its own. CanEnumerate moves it past items that do not match, and
 * Enumerate stores the item found and steps on, so CanEnumerate must have returned true just
 * before. The index handed in is not used, as skipped items would put it out of step.
 */
namespace Murvel.Client.Characters;

/// <summary>Goes through those things of the location that match when their turn comes.</summary>
public abstract class LocationEnumerator<T, TVariable> : BrkEnumerator
    where T : class
    where TVariable : SharedBrkVariable<T>, new()
{
    public TVariable storeResult = new();

    /// <summary>
    /// If only items 1 and 3 of four match, it stops at 1, moves to 2 on storing, stops at 3 and
    /// ends at 4.
    /// </summary>
    private int _position;

    protected abstract IReadOnlyList<T> Source { get; }

    /// <summary>
    /// An override must call this, or the cursor stays where the last run left it.
    /// </summary>
    public override void OnStart()
    {
        base.OnStart();
        (_position, storeResult.Unwrap) = (0, null);
    }

    protected virtual bool Matches(T item) => true;

    protected sealed override bool CanEnumerate(int index)
    {
        while (_position < Source.Count && !Matches(Source[_position]))
            _position++;
        return _position < Source.Count;
    }

    protected sealed override void Enumerate(int index) => storeResult.Unwrap = Source[_position++];
}
