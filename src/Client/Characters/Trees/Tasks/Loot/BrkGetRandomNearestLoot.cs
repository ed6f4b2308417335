/*
 * Offers the base class each chest that passes the id filter and is in range of the owner; the
 * base class then draws one of the nearest.
 */
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Stores one of the chests nearest to a character.</summary>
public sealed class BrkGetRandomNearestLoot : NearestChoiceTask<LootObjectModel, SharedBrkLootObjectVariable>
{
    public SharedBrkCharacterModelVariable owner = new();
    /// <summary>
    /// The loots list counts only if this is set; an empty list then lets no chest through.
    /// </summary>
    public bool checkLoots;
    public List<string> loots = [];
    public SharedFloat maxDistance = new();

    protected override void OfferCandidates()
    {
        var chests = Context.Location.LootObjects.GetValues();
        // Without an owner the loop ends at once, nothing is offered and the task fails.
        for (var i = 0; i < chests.Count && owner.Unwrap is { } character; i++)
        {
            var chest = chests[i];
            if ((!checkLoots || loots.Contains(chest.Description.Id)) && chest.Position.IsInRange(character.Position, maxDistance.Value))
                Offer(chest, chest.Position, character.Position);
        }
    }
}
