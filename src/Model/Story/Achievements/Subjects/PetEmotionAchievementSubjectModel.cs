/*
 * Adds 1 for an emotion event whose id is the described one.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts how often the player shows a pet an emotion.</summary>
[TypeKey<AchievementSubjectModel>("pet_emotion")]
public sealed class PetEmotionAchievementSubjectModel(
    PetEmotionAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<PetEmotionAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnPetEmotion += OnPetEmotion;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnPetEmotion -= OnPetEmotion;

    /// <summary>
    /// The event names the emotion and not the pet, so showing it to two pets adds 2, the same as
    /// showing it twice to one.
    /// </summary>
    private void OnPetEmotion(string petEmotionId)
    {
        if (petEmotionId == Description.PetEmotionId)
            Add(1);
    }
}

/// <summary>The keys of <see cref="PetEmotionAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("pet_emotion")]
public sealed class PetEmotionAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>
    /// Read as plain text with no description type named, unlike the ids read through GetId. It
    /// must equal the event's id exactly, case included.
    /// </summary>
    public string PetEmotionId { get; } = node.GetString("pet_emotion_id");
}
