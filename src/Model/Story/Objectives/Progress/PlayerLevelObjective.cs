/*
 * Compares the player's level with the configured one and recounts whenever the character's level
 * changes.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Reach a level of experience.</summary>
[TypeKey<Objective>("player_level")]
public sealed class PlayerLevelObjective(RawNode node, References references) : Objective(node, references)
{
    public int PlayerLevel { get; } = node.GetInt("player_level");

    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments) => arguments.AddNumber("playerLevel", PlayerLevel);

    private sealed class Counter(PlayerLevelObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// A level above the goal also meets it: with a goal of 8, a player at level 10 is done.
        /// </summary>
        public override bool IsMet => Player.Level >= objective.PlayerLevel;

        /// <summary>
        /// The event comes from the character, not the bus. Unsubscribe reads Player.Character
        /// again, so it must still be the same character for the handler to come off.
        /// </summary>
        public override void Subscribe(WorldEventBus bus) => Player.Character.OnLevelChanged += OnLevelChanged;

        public override void Unsubscribe(WorldEventBus bus) => Player.Character.OnLevelChanged -= OnLevelChanged;

        private void OnLevelChanged(int oldValue, int newValue) => Recount();
    }
}
