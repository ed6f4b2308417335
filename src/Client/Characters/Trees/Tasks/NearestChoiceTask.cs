/*
 * Ranks the candidates that a subclass offers and stores a random one of the best. Try sets how
 * many to keep, calls OfferCandidates, draws, and clears the list for the next run; with none kept
 * it stores null and fails.
 */
using System.Numerics;
using Murvel.Shared.Selection;

namespace Murvel.Client.Characters;

/// <summary>Stores one of the few nearest candidates, by chance.</summary>
public abstract class NearestChoiceTask<T, TVariable> : InstantAction
    where T : class
    where TVariable : SharedBrkVariable<T>, new()
{
    public int selectionCount = 1;
    public TVariable storeResult = new();

    private readonly AiLastSelection<T> _nearest = new();

    protected sealed override bool Try()
    {
        _nearest.SetSelectionCount(Math.Max(selectionCount, 1));
        OfferCandidates();
        storeResult.Unwrap = _nearest.Count == 0 ? null : Context.Random.Choice(_nearest.Items).Data;
        _nearest.Clear();
        return storeResult.Unwrap is not null;
    }

    protected abstract void OfferCandidates();

    /// <summary>
    /// The distance is negated so that nearer scores higher: 2 away gives -4, 3 away gives -9.
    /// </summary>
    protected void Offer(T candidate, Vector3 position, Vector3 from) => _nearest.Add(candidate, -Vector3.DistanceSquared(position, from));
}
