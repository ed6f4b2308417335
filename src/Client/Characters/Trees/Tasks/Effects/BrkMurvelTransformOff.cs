namespace Murvel.Client.Characters;

/// <summary>Ends the form of the tree's own character.</summary>
public sealed class BrkMurvelTransformOff : InstantAction
{
    protected override bool Try()
    {
        Context.CharacterController?.EndActiveMurvelAbility();
        return Context.CharacterController is not null;
    }
}
