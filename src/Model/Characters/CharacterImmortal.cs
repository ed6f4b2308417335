/*
 * Keeps one bit for each source of immortality in a single field. The public setters all go
 * through Set, which touches only the bit of its own source, and IsImmortal asks whether any bit
 * is left. So a source that ends cannot take away the protection that another still gives.
 */
namespace Murvel.Model.Characters;

/// <summary>The reasons for which a character can't be hurt. Each source switches its own, and any one is enough.</summary>
public sealed class CharacterImmortal
{
    private Sources _sources;

    /// <summary>
    /// Each value needs a bit of its own; two sources sharing one would switch each other off.
    /// </summary>
    [Flags]
    private enum Sources
    {
        None = 0,
        PetHealing = 1 << 0,
        Catching = 1 << 1,
        CatchStasis = 1 << 2,
        PetDespawn = 1 << 3,
        PetSpawn = 1 << 4,
        Behavior = 1 << 5,
        ReusableCharactersPool = 1 << 6,
        Conversation = 1 << 7,
        SpiritCave = 1 << 8,
        PetPocket = 1 << 9,
        PetWorker = 1 << 10,
        LivePool = 1 << 11,
        AfterTeleportation = 1 << 12,
    }

    public bool IsImmortal => _sources != Sources.None;

    public void SetImmortalPetHealing(bool on) => Set(Sources.PetHealing, on);
    public void SetImmortalCatchingStatusEffect(bool on) => Set(Sources.Catching, on);
    public void SetImmortalCatchStasisStatusEffect(bool on) => Set(Sources.CatchStasis, on);
    public void SetImmortalPetDespawnToMurDiceStatusEffect(bool on) => Set(Sources.PetDespawn, on);
    public void SetImmortalPetSpawnFromMurDiceStatusEffect(bool on) => Set(Sources.PetSpawn, on);
    public void SetImmortalBehavior(bool on) => Set(Sources.Behavior, on);
    public void SetImmortalReusableCharactersPool(bool on) => Set(Sources.ReusableCharactersPool, on);
    public void SetImmortalConversation(bool on) => Set(Sources.Conversation, on);
    public void SetImmortalSpiritCave(bool on) => Set(Sources.SpiritCave, on);
    public void SetImmortalPetPocket(bool on) => Set(Sources.PetPocket, on);
    public void SetImmortalPetWorker(bool on) => Set(Sources.PetWorker, on);
    public void SetImmortalLivePool(bool on) => Set(Sources.LivePool, on);
    public void SetImmortalAfterTeleportation(bool on) => Set(Sources.AfterTeleportation, on);

    /// <summary>
    /// With Catching (2) and Conversation (128) on, the field is 130; switching Catching off leaves
    /// 128, still immortal. Calls are not counted: after two with true, one with false clears the
    /// source.
    /// </summary>
    private void Set(Sources source, bool on) => _sources = on ? _sources | source : _sources & ~source;
}
