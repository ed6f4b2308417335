/*
 * Keeps the player's carried pets in numbered slots and runs the timed effects that send the
 * current pet out or call it back. The slot numbers live on the pets, and UpdatePocketSlots
 * rebuilds both lists from them, so code that changes a slot relies on that refresh before it
 * reads the lists again. Newcomers pass CanAddNewToPocket or CanTakeSlot and then Enter. SpawnPet
 * and DespawnPet start a timer, and Update must be called regularly to run it down, finish a
 * recall and replace a wounded companion.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Pets;

/// <summary>The pets that the player carries, and the throw that sends the companion out or calls it back.</summary>
public sealed class PetPocketModel(World world)
{
    /// <summary>Seconds.</summary>
    public const double SpawnEffectTime = 1;

    private bool _pocketSlotsUpdateLock;
    /// <summary>
    /// Seconds left of each effect, 0 when idle. Either one starts only while FxInProcess is false,
    /// so they do not overlap.
    /// </summary>
    private double _spawnTimer;
    private double _despawnTimer;

    public event Action? OnBlockSpawnChanged;
    public event Action? AvailablePocketSlotsChanged;
    public event Action<PetModel>? PocketChanged;
    public event Action<PetModel>? OnAdded;

    public int AvailablePocketSlots { get; private set; }
    public int BrokenPocketSlots { get; private set; }
    public int MaxPocketSlots => AvailablePocketSlots + BrokenPocketSlots;
    public bool PocketLimitReached => Pocket.Count >= AvailablePocketSlots;

    /// <summary>The pets in usable slots, in the order of the slots.</summary>
    public List<PetModel> Pocket { get; } = [];

    /// <summary>Those in broken or lost slots as well.</summary>
    public List<PetModel> AllPets { get; } = [];

    /// <summary>A pet is being sent out or called back; no other can be meanwhile.</summary>
    public bool FxInProcess => _spawnTimer > 0 || _despawnTimer > 0;

    public bool HudGroupEnabled { get; private set; }

    private PetsModel Pets => world.Player.Pets.Pets;
    private CanyonChallengeModel Canyon => world.Player.CanyonChallengeModel;

    public void SetHudGroupEnabled(bool enabled) => HudGroupEnabled = enabled;

    /// <summary>
    /// Looks at usable slots alone, while CheckInPocket also finds pets in broken or lost ones.
    /// </summary>
    public bool CheckSameInPocket(ProtoPetDescription protoPet) => Pocket.Exists(pet => pet.ProtoPetDescription == protoPet);

    public bool CheckInPocket(PetModel pet) => AllPets.Contains(pet);

    /// <summary>
    /// Slots run from 1 without gaps, so three carried pets make 4 the next slot, even if that one
    /// is not usable.
    /// </summary>
    public int GetNextFreePocketSlotId() => AllPets.Count + 1;

    public void UpdatePocketSlots()
    {
        // Changing the current pet comes back here.
        if (_pocketSlotsUpdateLock)
            return;

        _pocketSlotsUpdateLock = true;
        try
        {
            var band = world.Player.Character.PocketPetBandModel;
            int availableSlots = Pets.Description.InitialPocketSlots + band.AvailablePetCapacity;
            // Must come before the check of the current pet, which takes its substitute from the
            // refreshed Pocket.
            UpdatePetsInPocket(availableSlots);
            // With 3 usable slots, a current pet in slot 4 gives way to the first in the pocket,
            // or to none if the pocket is empty. Without a current pet the comparison is false.
            if (Pets.CurrentPet?.PocketSlot > availableSlots)
                Pets.SetCurrentPet(Pocket.FirstOrDefault());

            // The lists are already up to date here; what is skipped is only the event for
            // unchanged capacity.
            if ((availableSlots, band.BrokenCapacity) == (AvailablePocketSlots, BrokenPocketSlots))
                return;
            (AvailablePocketSlots, BrokenPocketSlots) = (availableSlots, band.BrokenCapacity);
            AvailablePocketSlotsChanged?.Invoke();
        }
        finally
        {
            // Also runs on the early return and when a listener throws. A lock left on would make
            // later refreshes do nothing.
            _pocketSlotsUpdateLock = false;
        }
    }

    public void CallPocketChanged(PetModel pet)
    {
        // Refreshes first, so that listeners find the lists already changed.
        UpdatePocketSlots();
        PocketChanged?.Invoke(pet);
    }

    /// <summary>
    /// Gives the first reason that applies. A worker is reported before the room is looked at, so
    /// CurrentWorker does not say that there is a free slot.
    /// </summary>
    public AvailableSetToPocketResult CanAddNewToPocket(PetModel pet)
    {
        if (Canyon.IsChallengeActive(world.Player.Vips.Global.IsActive))
            return AvailableSetToPocketResult.CanyonChallengeActive;
        if (!Pets.IsHome && !Canyon.IsPlayerAtLocation)
            return AvailableSetToPocketResult.UnavailableOutHome;
        if (pet.InPocket)
            return AvailableSetToPocketResult.AlreadyInPocket;
        if (pet.IsBoundWithWorkbench)
            return Pets.IsHome ? AvailableSetToPocketResult.CurrentWorker : AvailableSetToPocketResult.CurrentWorkerButNotHome;
        return CheckRoom(pet);
    }

    public bool TryAddNewToPocket(PetModel pet) => TryAddNewToPocket(pet, GetNextFreePocketSlotId());

    /// <summary>At home a worker is taken off its work for it.</summary>
    public bool TryAddNewToPocket(PetModel pet, int pocketSlotId)
    {
        var result = CanAddNewToPocket(pet);
        // CurrentWorker can be overcome by taking the pet off its work, so the room, not yet
        // checked in that case, is checked here. CurrentWorkerButNotHome remains a refusal.
        if ((result == AvailableSetToPocketResult.CurrentWorker ? CheckRoom(pet) : result) != AvailableSetToPocketResult.Ok)
            return false;

        Enter(pet, pocketSlotId);
        return true;
    }

    /// <summary>Whether a pet can have the slot of another: the pocket never holds two of one species.</summary>
    public bool CanTakeSlot(PetModel pet, PetModel leaving) =>
        CanAddNewToPocket(pet) is AvailableSetToPocketResult.Ok or AvailableSetToPocketResult.CurrentWorker
            or AvailableSetToPocketResult.PocketLimitReached or AvailableSetToPocketResult.DuplicatedProtoPet
        && leaving.InPocket
        && !AllPets.Exists(other => other != leaving && other.ProtoPetDescription == pet.ProtoPetDescription);

    /// <summary>Also while others wait in broken slots. Who comes from its work joins the end of the usable ones instead. A refusal changes nothing.</summary>
    public bool TryTakeSlot(PetModel pet, PetModel leaving)
    {
        if (!CanTakeSlot(pet, leaving))
            return false;

        // Has to be read now: removal sets the slot of the leaving pet to 0, and Enter ends the
        // work of the newcomer.
        int slot = pet.IsWorker ? AvailablePocketSlots : leaving.PocketSlot;
        TryRemoveFromPocket(leaving);

        // The gap has closed, so the newcomer moves up from the end.
        Enter(pet, GetNextFreePocketSlotId());
        // Slots count from 1 and the list from 0, so the pet just ahead of slot 3 is at index 1.
        // If B leaves A, B, C for D, the pocket becomes A, C, D, and one swap makes it A, D, C.
        for (int at = pet.PocketSlot; at > slot; at--)
            Replace(pet, AllPets[at - 2]);
        return true;
    }

    /// <summary>Who makes room for a newcomer: one of its own kind, or else the first.</summary>
    public PetModel? GetLeaving(PetModel newcomer) =>
        AllPets.Find(pet => pet.ProtoPetDescription == newcomer.ProtoPetDescription)
        ?? AllPets.FirstOrDefault();

    /// <summary>
    /// A pet from outside becomes the current one only if there is none, as Enter decides. A
    /// refusal is not reported.
    /// </summary>
    public void TrySetInPocketAndCurrentPet(PetModel? pet)
    {
        if (pet is { InPocket: true })
            Pets.SetCurrentPet(pet);
        else if (pet is not null)
            TryAddNewToPocket(pet);
    }

    public void TryRemoveFromPocket(PetModel? pet)
    {
        if (pet is not { InPocket: true })
            return;

        // The companion is dropped before its slot is given up, and the last step names a
        // successor from those who remain, or none if the pocket is empty.
        if (pet == Pets.CurrentPet)
            Pets.SetCurrentPet(null);
        pet.SetInPocket(0, raisePocketChangedEvent: true);
        if (pet.GetAnalyticsMurvelStatusContext() is { Via.Length: > 0 } status)
            pet.SendStatus(status.UpdateCombatFields(false));
        if (Pets.CurrentPet is null)
            Pets.SetCurrentPet(Pocket.FirstOrDefault());
    }

    /// <summary>Swaps the slots of two pets in the pocket.</summary>
    public void Replace(PetModel? from, PetModel? to)
    {
        if (from is not { InPocket: true } || to is not { InPocket: true })
            return;

        int slot = from.PocketSlot;
        // Silent, because both pets hold the same slot until the next line. A refresh at this
        // point would renumber them and spoil the swap, so the event waits for the second change.
        from.SetInPocket(to.PocketSlot, raisePocketChangedEvent: false);
        to.SetInPocket(slot, raisePocketChangedEvent: true);
    }

    public void SpawnPet()
    {
        if (Pets.CurrentPet is null || Pets.SpawnedPet is not null || FxInProcess)
            return;

        // The character has to exist before the effect can be played on it. If none appears, no
        // timer starts and the pocket is not blocked.
        Pets.TrySpawnCurrentPet(true);
        if (Pets.PetCharacter is { } character)
        {
            PlayEffect(character, world.References.BuiltinStatusEffectTypes.SpawnCatchingBall);
            _spawnTimer = SpawnEffectTime;
        }
        else
        {
            GameLog.Error("Spawned pet is null");
        }

        OnBlockSpawnChanged?.Invoke();
    }

    /// <summary>The pet stays out until the effect has ended.</summary>
    public void DespawnPet()
    {
        if (Pets.PetCharacter is not { } character || FxInProcess)
            return;

        character.ClearTauntStatuses();
        PlayEffect(character, world.References.BuiltinStatusEffectTypes.DespawnCatchingBall);
        // Update takes the pet back when this has run out; until then FxInProcess holds off other
        // throws.
        _despawnTimer = SpawnEffectTime;
        OnBlockSpawnChanged?.Invoke();
    }

    public void SpawnCharacterCompleted() => OnBlockSpawnChanged?.Invoke();

    /// <summary>
    /// Also true while an effect runs, since CanSpawn is false then, but DespawnPet refuses during
    /// that time. What remains is the wounded pet.
    /// </summary>
    public bool ShouldDespawnPet() => Pets.SpawnedPet is { } pet && !pet.CanSpawn();

    public void TryForceDespawnPet()
    {
        if (ShouldDespawnPet())
            DespawnPet();
    }

    /// <summary>Sends out the first fit pet in place of a wounded companion.</summary>
    public void TryForceChangeCurrentSpawnedPet()
    {
        // A wounded pet that is still out is left to the recall, so its substitute comes after
        // that has ended. During an effect no pet can spawn, so the search below finds none.
        if (Pets.CurrentPet is not { } current || current == Pets.SpawnedPet || current.CanSpawn()
            || world.Player.Experiments.NoForceSpawnPet)
            return;

        if (Pocket.Find(pet => pet.CanSpawn()) is { } substitute)
        {
            // SpawnPet sends out whichever pet is current, so the substitute must be made current
            // first.
            Pets.SetCurrentPet(substitute);
            SpawnPet();
        }
    }

    /// <summary>
    /// Recall and substitution come before the timers, so an effect started by them loses this
    /// deltaTime at once.
    /// </summary>
    public void Update(double deltaTime)
    {
        TryForceDespawnPet();
        TryForceChangeCurrentSpawnedPet();
        if (RunsOut(ref _spawnTimer, deltaTime))
            OnBlockSpawnChanged?.Invoke();
        if (RunsOut(ref _despawnTimer, deltaTime))
        {
            // The timer is already at 0 here, so FxInProcess no longer reports the recall.
            Pets.TrySpawnCurrentPet(false);
            OnBlockSpawnChanged?.Invoke();
        }

        // Pets in broken or lost slots gather no pocket time. The list must not change during the
        // loop, or the enumeration throws.
        foreach (var pet in Pocket)
            world.Player.Codex.Pets.ProcessPetPocketTime(pet, deltaTime);
    }

    /// <summary>
    /// True once for each effect, on the step that reaches zero: 0.3 left and a step of 0.5 give 0
    /// and true, and the next call gives false. Max makes the comparison with 0 exact.
    /// </summary>
    private static bool RunsOut(ref double timer, double deltaTime)
    {
        if (timer <= 0)
            return false;
        timer = Math.Max(0, timer - deltaTime);
        return timer == 0;
    }

    private static void PlayEffect(CharacterModel character, StatusEffectTypeDescription type) =>
        character.StatusEffects.ApplyStatusEffect(
            new StatusEffectSettings { TypeDescription = type, Character = character, Duration = SpawnEffectTime });

    /// <summary>
    /// Checks nothing itself, so callers must have settled that the pet may come in. The workbench
    /// is cleared first, so that the pet is not worker and companion at once when listeners hear of
    /// the new slot.
    /// </summary>
    private void Enter(PetModel pet, int pocketSlotId)
    {
        world.Player.Pets.PetWorkers.ClearBoundWorkbench(pet);
        pet.SetInPocket(pocketSlotId, raisePocketChangedEvent: true);
        var status = pet.GetAnalyticsMurvelStatusContext().UpdateCombatFields(true);
        pet.SendStatus(Canyon.IsPlayerAtLocation ? status.UpdateArenaFields(Canyon.WaveNumber + 1) : status);
        if (Pets.CurrentPet is null)
            Pets.SetCurrentPet(pet);
        OnAdded?.Invoke(pet);
    }

    /// <summary>
    /// A full pocket is reported before a duplicate, so PocketLimitReached does not rule out that
    /// the species is there too.
    /// </summary>
    private AvailableSetToPocketResult CheckRoom(PetModel pet) =>
        PocketLimitReached ? AvailableSetToPocketResult.PocketLimitReached
        : CheckSameInPocket(pet.ProtoPetDescription) ? AvailableSetToPocketResult.DuplicatedProtoPet
        : AvailableSetToPocketResult.Ok;

    /// <summary>Numbers the slots from 1 without gaps.</summary>
    private void UpdatePetsInPocket(int availableSlots)
    {
        AllPets.Clear();
        AllPets.AddRange(Pets.AllPets.Where(pet => pet.InPocket).OrderBy(pet => pet.PocketSlot));
        // Closes gaps while keeping the order: slots 1, 3 and 4 become 1, 2 and 3. It is silent,
        // since the lists are only half built.
        for (int i = 0; i < AllPets.Count; i++)
            AllPets[i].SetInPocket(i + 1, raisePocketChangedEvent: false);
        Pocket.Clear();
        // With 2 usable slots and 3 pets, the third stays in AllPets alone and keeps slot 3.
        Pocket.AddRange(AllPets.Take(availableSlots));
    }
}
