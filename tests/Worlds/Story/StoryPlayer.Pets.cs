/*
 * Decides which murvels the player catches, houses, employs and raises. Staff is the centre for
 * workers: it finds a free murvel able to do a bench's task or sends the player to catch one, and
 * MakeBed first provides a place in a house. Staff also notes in _lastNeeded when a kind was last
 * asked for, from which MakeBed chooses whom to retire. The companion is drawn from those without
 * work, so employing and recycling have to leave it a suitable murvel.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Worlds.Story;

/// <content>Murvels: getting them, putting them to work and raising them.</content>
public abstract partial class StoryPlayer
{
    /// <summary>
    /// Kept by kind, not by single murvel. Kinds never noted count as 0 in MakeBed and so retire
    /// first.
    /// </summary>
    private readonly Dictionary<ProtoPetDescription, double> _lastNeeded = [];

    /// <summary>What a house is made of may have to be made by somebody who needs a bed in it.</summary>
    private readonly HashSet<ElementDescription> _housesInTheMaking = [];

    protected abstract int Gold { get; }

    protected PetsModel Pets => Player.Pets.Pets;

    protected PetWorkersModel Workers => Player.Pets.PetWorkers;

    /// <summary>
    /// Workers are excluded, so that recycling or choosing a companion doesn't take anyone from a
    /// bench.
    /// </summary>
    private IEnumerable<PetModel> FreePets => Pets.AllPets.Where(pet => !pet.IsBoundWithWorkbench);

    /// <summary>The strongest murvel that has no work. Casters come last: their bolts fly in the scene, which isn't here.</summary>
    protected PetModel? Companion => FreePets.MaxBy(pet => (pet.AvatarDescription.FightClass?.Id != "caster", pet.Level));

    /// <summary>Picking berries for a large crew would take all day, so a worker does it as soon as the story allows.</summary>
    private Move TendBerries()
    {
        if (Level < 24)
            return Move.Ready;

        // Nobody goes through the chests of all valleys for a rare berry.
        int tier = Level < 44 ? 2 : 3;
        // Tier 2 asks for one rare berry and tier 3 for two. At level 50 with one berry, 1 < 2
        // leads straight back to tier 1, not to tier 2.
        if (Owned("mur_resourse_unique_berry_1") < tier - 1)
            tier = 1;
        // Matched by root id, so a building of any tier will do for the worker.
        return Then(Build(References.Buildings[$"mur_building_idle_berry_{tier}"]),
            () => Staff(Workbenches.First(building => building.Description.RootId.Contains("idle_berry"))));
    }

    /// <summary>
    /// Without workers an empty feeder is no concern of the chores.
    /// </summary>
    private Move KeepFeederFilled() => Workers.WorkersList.Count > 0 && Pets.FoodAmount < 20 ? FillFeeder() : Move.Ready;

    private Move FillFeeder() => Then(Build(References.Buildings["mur_building_workshop_feeder_1"]), () =>
    {
        var feeder = Workbenches.First(building => building.Workbench is PetFeederWorkbench);
        // Five workers ask for 10 + 6 * 5 = 40 portions, unless a twelfth of the feeder's maximum
        // is less.
        int portions = Math.Min(10 + 6 * Workers.WorkersList.Count, ((PetFeederWorkbench)feeder.Workbench).GetMaxFoodAmount() / 12);
        // Berries come before the way home, because obtaining them may lead the player out.
        return Then(Obtain(Berry, portions), () => Then(GoTo("home"), () =>
        {
            Fill(feeder, Berry, portions);
            return Did("fills the feeder", YardTime + WindowTime);
        }));
    });

    private Move Employ(GetPetWorkersObjective objective)
    {
        if (objective.Furnitures is [var place, ..])
        {
            // The catch goes first, while the player is still in the right place; building would
            // lead them away. The bench is found by root id so that an upgraded one counts, and
            // the first id in ProtoPetIds decides the kind.
            return CatchWantedHere() == Move.Acted ? Move.Acted : Then(Build(place), () => Staff(
                Workbenches.First(building => building.Description.RootId == place.RootId),
                References.ProtoPets[objective.ProtoPetIds[0]]));
        }

        // Without a named building, any bench with a work task and no worker serves, with whatever
        // kind can do the task.
        var vacant = Workbenches.FirstOrDefault(building => building.Workbench.Description.WorkTask is not null
            && Workers.GetBoundPet(building) is null);
        return vacant is null ? Move.Locked : Staff(vacant);
    }

    /// <summary>Whoever is out for one worker brings the others along that the story asks for and that live there too.</summary>
    private Move CatchWantedHere()
    {
        // At home there is nothing to catch, and without dice or room in the vault an attempt
        // would be in vain.
        if (IsHome || !HasDice || Pets.IsVaultFull)
            return Move.Ready;

        var wanted = from goal in Goals()
                     where goal.Objective is GetPetWorkersObjective { ProtoPetIds.Count: > 0 }
                     let kind = References.ProtoPets[((GetPetWorkersObjective)goal.Objective).ProtoPetIds[0]]
                     let avatar = kind.PetSkin.AvatarDescription.Id
                     where !Pets.AllPets.Exists(pet => pet.ProtoPetDescription == kind) && Atlas.Instance.PlacesOf(avatar).Contains(_place)
                     select avatar;
        // The query is lazy and Any stops at the first catch that acted, so there is one act to a
        // decision.
        return wanted.Any(avatar => Catch([avatar], [_place]) == Move.Acted) ? Move.Acted : Move.Ready;
    }

    /// <summary>Sees to it that a murvel works there, and that it has power.</summary>
    private Move Staff(WorkbenchBuildingModel building, ProtoPetDescription? wanted = null)
    {
        // Returns Ready once a fitting worker is bound and the power is seen to; until then each
        // call takes the next step, from catching to housing to assigning.
        var work = building.Workbench.Description;
        if (Workers.GetBoundPet(building) is { } bound && (wanted is null || bound.ProtoPetDescription == wanted))
        {
            // Noted at every check and not just on assignment, so a kind that is still asked for
            // stays recent and is spared by MakeBed.
            _lastNeeded[bound.ProtoPetDescription] = Time;
            // The generator is a bench like others and gets its worker by the same method; without
            // a generator the need is Locked.
            return NeedsPower(work)
                ? Workbenches.FirstOrDefault(other => other.Description.ElectricityPower > 0) is { } generator
                    ? Staff(generator)
                    : Move.Locked
                : Move.Ready;
        }

        var kinds = References.ProtoPets.Values
            .Where(kind => (wanted is null || kind == wanted) && kind.ProtoWorkTasks.Any(skill => skill.WorkTask == work.WorkTask))
            .ToList();
        // The lowest level is put to work, which leaves the strong ones free as companions.
        if (FreePets.Where(pet => kinds.Contains(pet.ProtoPetDescription)).MinBy(pet => pet.Level) is not { } worker)
            return Catch([.. kinds.Select(kind => kind.PetSkin.AvatarDescription.Id)], []);

        return Then(MakeBed(worker), () => Then(GoTo("home"), () =>
        {
            Assign(worker, building);
            return Did($"puts {worker.ProtoPetDescription.Id} to work at {building.Description.Id}", YardTime + 2 * WindowTime);
        }));
    }

    /// <summary>Builds or enlarges the house of its element; failing both, the worker that is needed least retires.</summary>
    private Move MakeBed(PetModel pet)
    {
        var element = pet.AvatarDescription.Element!;
        if (Workers.HasFreeHomeSlotForElement(element))
            return Move.Ready;

        int beds = Workers.GetCapacityForElement(element);
        // The first listed house of the element that holds more than the present beds; with 2
        // beds, one of capacity 2 is passed over.
        var larger = References.Buildings.Values.OfType<MurvelHouseBuildingDescription>()
            .FirstOrDefault(house => house.Element == element && house.Capacity > beds);
        // Add comes last in the condition, so the element is marked only when building really
        // starts. It returns false if a call further up is already building for this element, and
        // then a worker retires instead.
        if (larger is not null && LevelOf(larger) <= Level && _housesInTheMaking.Add(element))
        {
            try
            {
                return Build(larger);
            }
            finally
            {
                // Also clears the mark when the build is interrupted by an exception, or the house
                // could never be tried again.
                _housesInTheMaking.Remove(element);
            }
        }

        return Then(GoTo("home"), () =>
        {
            var oldest = Workers.WorkersList.Where(other => other.AvatarDescription.Element == element)
                .MinBy(other => _lastNeeded.GetValueOrDefault(other.ProtoPetDescription))!;
            Retire(oldest);
            return Did($"retires {oldest.ProtoPetDescription.Id} for want of a bed");
        });
    }

    private Move Hatch() => Then(Build(References.Buildings["mur_building_functional_incubator_1"]), () =>
    {
        var nest = Workbenches.First(building => building.Workbench is IncubatorWorkbench);
        var incubator = (IncubatorWorkbench)nest.Workbench;
        // One egg at a time; the player waits until the queue is empty.
        if (incubator.CraftQueue.Count > 0)
            return Move.Waiting;

        // An egg in the inbox counts as well, because Obtain below takes it out from there.
        var egg = incubator.Description.Recipes.FirstOrDefault(recipe => Owned(recipe.ResultId) > 0
            || Player.ShopInbox.Items.Any(entry => entry.GetStackDescription()?.Id == recipe.ResultId));
        return egg is null ? Move.Locked : Then(Obtain(egg.ResultId, 1), () => Then(GoTo("home"), () =>
        {
            Order(nest, egg, 1);
            return Did($"lays {egg.ResultId} into the incubator", YardTime + WindowTime);
        }));
    });

    private Move Discover()
    {
        var unknown = References.CodexBook.CodexPets.Values.Where(record => !Player.Codex.Pets.CheckDiscovered(record));
        // All undiscovered kinds go into one request, so whichever can be caught counts.
        return Catch([.. unknown.Select(record => record.ProtoPet.PetSkin.AvatarDescription.Id)], []);
    }

    /// <summary>The first levels come by essence and by fighting beside it; later it is quicker to catch a grown one.</summary>
    private Move RaisePet(int level) =>
        Companion is { } pet && level <= 10 && Player.Pets.PetLeveling.GetMaxLevelForCurrentRank(pet) >= level
            ? IsHome && GiveEssence(pet, level) ? Did("gives its companion essence", YardTime + 2 * WindowTime) : TrainCompanion()
            : Catch(null, [HuntingGround(level)], wild => wild.Level >= level);

    /// <summary>
    /// Goes home only when some unwounded murvel can level up with what is stored; otherwise
    /// fighting has to bring the progress.
    /// </summary>
    private Move TrainAnyPet() =>
        Pets.AllPets.Find(pet => !pet.IsWounded && Player.Pets.PetLeveling.CheckLevelUp(pet, Storage)) is not { } ready ? TrainCompanion()
            : Then(GoTo("home"), () => GiveEssence(ready, ready.Level + 1)
                ? Did($"gives {ready.ProtoPetDescription.Id} essence", YardTime + 2 * WindowTime)
                : throw Stuck("No murvel takes the essence"));

    private Move TrainCompanion()
    {
        // A missing companion, a caster or one more than 14 levels behind is replaced. At player
        // level 30 one of level 15 is too weak, and the search goes to the hunting ground for
        // level 22.
        if (Companion is not { AvatarDescription.FightClass.Id: not "caster" } pet || pet.Level < Player.Level - 14)
            return Catch(null, [HuntingGround(Player.Level - 8)], wild => wild.AvatarDescription.FightClass?.Id != "caster");
        // Fighting does nothing for a murvel that is wounded or not in the pocket, so the player
        // waits instead.
        return pet is { InPocket: true, IsWounded: false } ? Train() : Move.Waiting;
    }

    private Move RankUpPet()
    {
        var merge = Player.Pets.PetsMerge;
        // The price is checked before the merger is built or visited, so that the trip is not made
        // for nothing.
        if (Pets.AllPets.Find(pet => pet.CanRankUp() && merge.GetRankUpCost(pet) <= Gold) is { } ready)
        {
            return Then(Build(References.Buildings["mur_building_functional_merger_1"]), () => Then(GoTo("home"), () =>
            {
                RankUp(ready);
                return Did($"ranks {ready.ProtoPetDescription.Id} up", YardTime + 2 * WindowTime);
            }));
        }

        // What is caught in the field is of the second rank, whatever its kind has unlocked.
        var promising = References.CodexBook.CodexPets.Values.Where(record => record.FirstZeroStepRank.Rank > 2);
        return Catch([.. promising.Select(record => record.ProtoPet.PetSkin.AvatarDescription.Id)], ["field"]);
    }

    private Move RecyclePet()
    {
        // The companion is spared and the lowest level goes first. If nobody else is free, one is
        // caught for the purpose.
        if (FreePets.Where(pet => pet != Companion).MinBy(pet => pet.Level) is not { } spare)
            return Catch(null, [HuntingGround(Player.Level)]);

        return Then(GoTo("home"), () =>
        {
            Recycle(spare);
            return Did($"recycles {spare.ProtoPetDescription.Id}", 2 * WindowTime);
        });
    }

    private Move LearnMastery()
    {
        var mastery = Player.MasteryAbilities;
        // When no ability can be raised, recycling is the way on, the same act that serves a
        // GetTokenObjective.
        if (References.MasteryAbilities.Values.FirstOrDefault(mastery.CanLevelUpAbility) is not { } ability)
            return RecyclePet();

        Learn(ability);
        return Did($"learns {ability.Id}", 2 * WindowTime);
    }
}
