using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives a character the items of a collection, as if it had gathered them.</summary>
public sealed class BrkCharacterStackCollection : InstantAction
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedString stackCollectionId = new();

    protected override bool Try()
    {
        if (character.Unwrap is not { } receiver)
            return false;
        var reward = new StackCollectionReward(Context.References.StackCollections[stackCollectionId.Value]);
        Context.World.WorldEventBus.SendGather(receiver, "", reward.Award(receiver, Context.World));
        return true;
    }
}
