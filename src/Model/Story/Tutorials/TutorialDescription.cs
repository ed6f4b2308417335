/*
 * Reads the tutorial's settings from one node as the object is built, and looks up the pet
 * behaviour at once, so the behaviours table must exist by then.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The settings of the tutorial. Levels are those of the story pass.</summary>
public sealed class TutorialDescription(RawNode node, References references)
{
    public BehaviourDescription? InitialPetBehaviour { get; } =
        references.Behaviours.GetOptional(node.TryGetNode("initial_pet_behaviour"), "behaviour_id");

    public IRequirement FreePetHungerRequirement { get; } = node.GetRule<IRequirement>("free_pet_hunger_requirement", references);

    public int DefaultWeatherUntilLevel { get; } = node.GetInt("default_weather_until_level");

    /// <summary>
    /// Both bounds are inclusive: with 5 and 8, CheckDialogDisplayRequirements accepts story levels
    /// 5 to 8.
    /// </summary>
    public int MinRequiredBpLevelForFightClassTutorial { get; } = node.GetInt("min_required_bp_level_for_fight_class_tutorial");

    public int MaxRequiredBpLevelForFightClassTutorial { get; } = node.GetInt("max_required_bp_level_for_fight_class_tutorial");
}
