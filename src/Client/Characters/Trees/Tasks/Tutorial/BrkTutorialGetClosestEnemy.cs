/*
 * Filters the location's characters by the tree's settings, takes the nearest to the player and
 * leaves it in storeResult, whose Store call also decides the outcome. The cost grows with the
 * number of characters, as no grid narrows the search.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the character of some types that is nearest to the player. It looks at all of the location.</summary>
public sealed class BrkTutorialGetClosestEnemy : InstantAction
{
    public SharedStringList avatarIds = new();
    public SharedStringList stackIds = new();
    public SharedBool checkAlive = new();
    public SharedBool checkCorpseInventory = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    private const int SmallLocation = 50;

    protected override bool Try()
    {
        var characters = Context.Location.Characters.GetValues();
        // With 50 characters nothing is reported, with 51 it is. The report doesn't end the task:
        // the search below still runs.
        if (characters.Count > SmallLocation)
        {
            this.Reject(
                "BehaviorDesigner: BrkTutorialGetClosestEnemy is used for large location without local scope. " +
                "Use another function with grid optimization for large locations.");
        }

        return storeResult.Store(characters.Where(Qualifies).MinBy(Context.Player.Character.DistanceTo));
    }

    private bool Qualifies(CharacterModel other) =>
        !other.IsPlayer && avatarIds.Contains(other.AvatarId) && (!checkAlive.Value || other.CheckBehaviourLive())
        && (!checkCorpseInventory.Value || !other.IsDead || stackIds.Value.Exists(id => other.Inventories.StackAmount(id) > 0));
}
