/*
 * Calls StartStory or EndStory on the story controller that the use target holds.
 */
using Murvel.Client.Places;

namespace Murvel.Client.Characters;

/// <summary>Brings a story's weather, or ends it.</summary>
public sealed class BrkPetCatStoryAction : InstantAction
{
    public SharedBrkUseTargetVariable petCatStoryBehaviourObject = new();
    public BrkPetCatStoryActionType action;

    public enum BrkPetCatStoryActionType
    {
        StartStory,
        EndStory,
    }

    protected override bool Try()
    {
        // A target that is empty or of another kind fails the task, and no story is touched.
        if (petCatStoryBehaviourObject.Unwrap is not PetCatStoryController story)
            return false;

        // Whatever is not StartStory ends the story.
        if (action == BrkPetCatStoryActionType.StartStory)
            story.StartStory();
        else
            story.EndStory();
        return true;
    }
}
