/*
 * Adds one to the progress for each completed-wave event, whichever wave it was, so waves from
 * separate runs add up.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Clear waves of the canyon challenge, in any number of runs.</summary>
[TypeKey<Objective>("canyon_challenge_sum_waves")]
public sealed class CanyonChallengeSumWavesObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(CanyonChallengeSumWavesObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override void Subscribe(WorldEventBus bus) => bus.OnCanyonChallengeWaveComplete += OnWaveComplete;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnCanyonChallengeWaveComplete -= OnWaveComplete;

        /// <summary>
        /// The wave number is ignored: a run that clears waves 1 to 3 and another that clears 1 to
        /// 4 make 7, where CanyonChallengeObjective would deal with the wave numbers themselves.
        /// </summary>
        private void OnWaveComplete(int wave) => AddProgressAmount(1);
    }
}
