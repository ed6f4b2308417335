namespace Murvel.Client.Characters;

/// <summary>The first pet has been introduced.</summary>
public sealed class BrkTutorialIsInitialPetVideoWatched : BrkConditional
{
    protected override bool Holds() => Context.World.Tutorial.InitialSelectedPetVideoWatched;
}
