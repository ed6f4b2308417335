namespace Murvel.Client.Trees.Tasks.Tutorial;

/// <summary>The first pet has been introduced.</summary>
public sealed class BrkTutorialIsInitialPetVideoWatched : BrkConditional
{
    protected override bool Holds() => Context.World.Tutorial.InitialSelectedPetVideoWatched;
}
