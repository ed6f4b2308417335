/*
 * Hands the number from each completed-wave event straight to SetProgressAmount, so progress is
 * the wave reached and not a count of events: completing wave 7 sets it to 7.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Reach a wave of the canyon challenge in one run.</summary>
[TypeKey<Objective>("canyon_challenge")]
public sealed class CanyonChallengeObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(CanyonChallengeObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnCanyonChallengeWaveComplete += SetProgressAmount;

        /// <summary>
        /// Delegates to the same method of the same object compare equal, so this removes what
        /// Subscribe added.
        /// </summary>
        public override void Unsubscribe(WorldEventBus bus) => bus.OnCanyonChallengeWaveComplete -= SetProgressAmount;
    }
}
