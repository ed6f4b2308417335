using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Model.Shop;

namespace Murvel.Worlds.Story;

/// <content>
/// What a player does with their hands, in the location where they are. One who is interrupted, as by dying, throws an
/// <see cref="OperationCanceledException"/> and looks at everything anew.
/// </content>
public abstract partial class StoryPlayer
{
    /// <summary>Whatever is to be done before the next decision, such as claiming finished tasks.</summary>
    protected abstract void PrepareMove();

    protected abstract void Wait(double seconds);

    /// <summary>Accounts for the seconds that a person needs in windows and between buildings.</summary>
    protected abstract void Linger(double seconds);

    /// <summary>Takes an exit or a teleport, and calls <see cref="NoteArrival"/>.</summary>
    protected abstract void Follow(NavigationMapRouteDescription route);

    protected abstract void LookAround(Func<bool> until);

    protected virtual bool CanReach(Vector3 place) => true;

    /// <summary>Removes what bars the way to a place; false if there is nothing of the kind.</summary>
    protected virtual bool ClearWayTo(Vector3 place) => false;

    protected abstract void TalkTo(CharacterModel npc);

    /// <summary>Somebody calls over the wireless, and waits for nothing but a quiet moment.</summary>
    protected abstract void HearCall(AvatarViewDescription speaker);

    /// <param name="item">What the player came for.</param>
    protected abstract void Harvest(ResourceObjectModel resource, string item);

    protected abstract void Open(LootObjectModel chest);

    protected abstract void Plunder(CharacterModel prey, string keep);

    protected abstract void TakeFromInbox(ShopV2InboxItem entry);

    protected abstract bool Wear(string item);

    protected abstract void Use(string item);

    protected abstract void Discard(IInventoryCell cell);

    /// <summary>Fills the bag up to that amount from the home's stores.</summary>
    protected abstract void Fetch(string item, int amount);

    /// <summary>Empties the bag into the stores, and throws away what is of no use.</summary>
    protected abstract void Stow();

    protected abstract void MakeByHand(RecipeDescription recipe);

    protected abstract void Order(WorkbenchBuildingModel building, RecipeDescription recipe, int count);

    protected abstract void WorkAt(WorkbenchBuildingModel building);

    protected abstract bool Empty(WorkbenchBuildingModel building);

    protected abstract void Place(BuildingDescription root, Vector3 near);

    protected abstract void Raise(BuildingModel scaffold);

    protected abstract void Upgrade(BuildingModel building);

    /// <summary>Trades blows until the enemy is down to a share of its health. False when the player had to give up.</summary>
    protected abstract bool Fight(CharacterModel enemy, float until);

    protected abstract void LeaveAlone(CharacterModel enemy);

    /// <summary>At home.</summary>
    protected abstract void Recover();

    protected abstract CatchResult Throw(CharacterModel wild);

    /// <summary>It becomes the only one in the pocket.</summary>
    protected abstract void TakeAlong(PetModel pet);

    protected abstract void Assign(PetModel worker, WorkbenchBuildingModel building);

    protected abstract void Retire(PetModel worker);

    protected abstract void Fill(WorkbenchBuildingModel feeder, string food, int amount);

    protected abstract void RankUp(PetModel pet);

    /// <summary>At the merger, until the murvel has that level. False if it has got none.</summary>
    protected virtual bool GiveEssence(PetModel pet, int level) => false;

    // The rest is first needed after the first chapter.
    protected virtual void Recycle(PetModel pet) => throw Untaught();

    protected virtual void Learn(MasteryAbilityDescription ability) => throw Untaught();

    protected virtual void GiveTo(CharacterModel npc) => throw Untaught();

    protected virtual void Sow(FieldWorkbench field, RecipeDescription crop, int count) => throw Untaught();

    protected virtual void Feed(ShedWorkbench shed, string food, int amount) => throw Untaught();

    protected virtual void StepOnTeleport() => throw Untaught();

    /// <param name="useTargetId">A thing of the location, such as a lever.</param>
    protected virtual void Operate(string useTargetId) => throw Untaught();

    protected virtual void FightInvasion() => throw Untaught();

    /// <summary>Sits through the cutscene that a step waits for.</summary>
    protected virtual void Watch(string stepId) => throw Untaught();

    /// <returns>The wave that was reached.</returns>
    protected virtual int FightWaves(int waves) => throw Untaught();

    private InvalidOperationException Untaught([System.Runtime.CompilerServices.CallerMemberName] string act = "") =>
        Stuck($"Nobody taught this player {act}");
}
