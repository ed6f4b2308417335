/*
 * Gives the parts of a widget a set of empty hooks, so that each part overrides just those it
 * draws from. The widget calls Attach once on adding the part, then the hooks whenever a model is
 * bound or changes, and Dispose at the end. World and Codex are reached through the attached
 * widget.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>One part of a <see cref="StatusWidget"/>. It overrides the hooks that concern it; null means that nothing is bound.</summary>
public abstract class StatusWidgetComponent
{
    /// <summary>Stands for what the player hasn't found out yet.</summary>
    protected const string Unknown = "???";

    /// <summary>
    /// Null until Attach has run, so neither it nor World and Codex can be used in a constructor.
    /// </summary>
    protected StatusWidget Widget { get; private set; } = null!;

    protected World World => Widget.Manager.RunningWorld;

    protected CodexBookPetsModel Codex => World.Player.Codex.Pets;

    public virtual void OnSetPetModelOrNull(PetModel? pet) { }

    public virtual void OnSetPetModel(PetModel pet) { }

    public virtual void OnSetCharacter(CharacterModel character) { }

    public virtual void OnSetAvatarOrNull(AvatarDescription? avatar) { }

    public virtual void OnSetCodexPet(PetCodexRecordDescription codexPet) { }

    public virtual void OnSetAvatarView(AvatarViewDescription? view) { }

    public virtual void OnSetPetPreset(PetPresetSetupContext context) { }

    public virtual void OnSetPetStats(MinMaxStatsModel? stats) { }

    public virtual void OnHealthChanged(CharacterModel? character) { }

    /// <summary>
    /// Called only when the event arrives; binding a character doesn't call it.
    /// </summary>
    public virtual void OnRegenEffectAdded(CharacterModel? character) { }

    public virtual void OnCharacterWorkStateChanged(CharacterModel? character) { }

    public virtual void OnPetExpChanged(PetModel? pet) { }

    public virtual void OnCurrentPetChanged(PetModel? pet) { }

    public virtual void OnPetActivityChanged(PetModel? pet) { }

    public virtual void OnPetHungerChanged(PetModel? pet) { }

    /// <summary>
    /// Follows OnPetHungerChanged for the same pet, except in StatusWidget.DisableHunger, which
    /// calls only that one.
    /// </summary>
    public virtual void OnPetHealthFromHungerChanged(PetModel? pet) { }

    public virtual void OnPetFavoriteChanged(PetModel? pet) { }

    /// <summary>
    /// Called only on a rank event, not on binding, so the first rank has to be drawn from another
    /// hook, such as OnSetPetModel.
    /// </summary>
    public virtual void OnPetRankChanged(PetModel? pet) { }

    public virtual void OnPetNameChanged(PetModel? pet) { }

    public virtual void Dispose() { }

    /// <summary>
    /// An override must call the base, or Widget stays null.
    /// </summary>
    internal virtual void Attach(StatusWidget widget) => Widget = widget;

    /// <summary>
    /// Null both for no character and for a character that isn't a pet.
    /// </summary>
    protected static PetModel? PetOf(CharacterModel? character) =>
        character is not null && character.TryGetPetModel(out var pet) ? pet : null;

    /// <summary>The stats are those of a species that the player hasn't explored.</summary>
    protected bool IsUnexplored(MinMaxStatsModel stats) => stats.CodexPet is not null && !Codex.CheckExplored(stats.CodexPet);
}
