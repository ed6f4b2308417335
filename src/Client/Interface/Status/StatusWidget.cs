/*
 * Binds a pet or a character and passes its state on to a list of components. SetPetModel and
 * SetModel first swap the event registrations, then push the whole state through the components'
 * hooks. After that the models' events arrive at the Receive methods, which push just the part
 * that changed. Both paths share the Send helpers, and several of these read _petModel or
 * _characterModel, so the fields must be set before anything is sent. Dispose ends the
 * registrations and then disposes the components.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>
/// The card through which a screen shows a pet or a character. The screen adds the components that it has room for and binds the
/// widget; the widget alone listens to the models, and tells its components in the order in which they were added.
/// </summary>
/// <param name="manager">The game.</param>
/// <param name="via">Names the screen, for statistics.</param>
/// <param name="capacity">How many components are expected.</param>
public sealed partial class StatusWidget(GameManager manager, string via, int capacity = 0)
    : ICharacterEventSpecStatusWidget, IPetEventSpecStatusWidget, IPetEventSpecStatusWidgetHunger, IPlayerEventSpecStatusWidget
{
    /// <summary>
    /// The List constructor throws on a negative capacity, so one counts as 0.
    /// </summary>
    private readonly List<StatusWidgetComponent> _widgets = new(Math.Max(capacity, 0));
    private CharacterModel? _characterModel;
    private PetModel? _petModel;
    private Player? _player;

    public GameManager Manager => manager;

    public string Via => via;

    /// <summary>
    /// Takes a fraction, not a number up to 100. The limits themselves belong to the upper band:
    /// 0.2 is critical, 0.21 and 0.5 are damaged, 0.51 is normal.
    /// </summary>
    public static Color GetColorForHealthValue(float healthPercent) => healthPercent switch
    {
        < 0.21f => StatusWidgetBuiltinColors.HealthBarValueCriticalColor,
        < 0.51f => StatusWidgetBuiltinColors.HealthBarValueDamagedColor,
        _ => StatusWidgetBuiltinColors.HealthBarValueNormColor,
    };

    /// <summary>
    /// Attaches the component before it is listed, so that its Widget is set when the first hook
    /// runs. State that was sent earlier isn't sent again: a component added after binding learns
    /// only of what follows. Returns the widget so that calls can be chained.
    /// </summary>
    public StatusWidget Add(StatusWidgetComponent component)
    {
        component.Attach(this);
        _widgets.Add(component);
        return this;
    }

    /// <summary>The first component of that class.</summary>
    public T? Get<T>() where T : StatusWidgetComponent => _widgets.OfType<T>().FirstOrDefault();

    /// <summary>Null unbinds it.</summary>
    public void SetPetModel(PetModel? pet)
    {
        // Comes first because SendActivity below reads _petModel, not the parameter.
        BindPet(pet);
        foreach (var component in _widgets)
        {
            // Runs for null too, so a component can clear itself here; OnSetPetModel follows only
            // when there is a pet.
            component.OnSetPetModelOrNull(pet);
            if (pet is not null)
                component.OnSetPetModel(pet);
        }

        // A null pet gives a null character, so unbinding the pet also unbinds its character and
        // clears avatar, health and work state.
        SetModel(pet?.CharacterModel);
        Send(pet, static (component, pet) => component.OnPetNameChanged(pet));
        Send(pet, static (component, pet) => component.OnPetExpChanged(pet));
        Send(pet, static (component, pet) => component.OnCurrentPetChanged(pet));
        SendActivity();
        SendHunger(pet);
        Send(pet, static (component, pet) => component.OnPetFavoriteChanged(pet));
    }

    /// <summary>
    /// Binds only the character. A pet that was bound before stays bound and keeps sending its
    /// events.
    /// </summary>
    public void SetModel(CharacterModel? character)
    {
        BindCharacter(character);
        foreach (var component in _widgets)
        {
            if (character is not null)
                component.OnSetCharacter(character);
            component.OnSetAvatarOrNull(character?.AvatarDescription);
            component.OnSetAvatarView(character?.AvatarView);
        }

        UpdateViews();
    }

    public void SetCodexPet(PetCodexRecordDescription codexPet)
    {
        // Unbinding sends null through the hooks, so it must precede the species, or it would wipe
        // what the components have just shown.
        SetPetModel(null);
        Send(codexPet, static (component, codexPet) => component.OnSetCodexPet(codexPet));
    }

    public void SetPetPreset(PetPresetSetupContext context)
    {
        // Ends the old registrations and clears the components, the avatar included; the loop
        // below then sets the avatar from the preset's skin.
        SetPetModel(null);
        var skin = context.Preset.PetSkin;
        foreach (var component in _widgets)
        {
            component.OnSetPetPreset(context);
            component.OnSetAvatarOrNull(skin.AvatarDescription);
            component.OnSetAvatarView(skin.GetAvatarView());
        }

        // It has no owner yet.
        foreach (var component in _widgets)
        {
            component.OnCurrentPetChanged(null);
            component.OnPetActivityChanged(null);
            component.OnPetFavoriteChanged(null);
        }
    }

    /// <summary>The range of stats of the preset or species that is shown.</summary>
    public void SetPetStats(MinMaxStatsModel? stats) => Send(stats, static (component, stats) => component.OnSetPetStats(stats));

    /// <summary>Until the next pet is bound.</summary>
    public void DisableHunger()
    {
        // Only the hunger registration ends; experience, activity, rank, favourite and name still
        // arrive. BindPet registers for hunger again, even if it is given the same pet.
        _petModel?.EventDispatcher.Unregister((IPetEventSpecStatusWidgetHunger)this);
        Send<PetModel?>(null, static (component, pet) => component.OnPetHungerChanged(pet));
    }

    public void UpdateViews()
    {
        SendHealth();
        SendWorkState();
    }

    /// <param name="nullifyPetModel">The components are emptied first.</param>
    public void Dispose(bool nullifyPetModel = true)
    {
        // SetPetModel(null) already unbinds both models. The two Bind calls after it matter when
        // the flag is false: then the components keep their last picture, but events stop.
        if (nullifyPetModel)
            SetPetModel(null);
        BindPet(null);
        BindCharacter(null);
        foreach (var component in _widgets)
            component.Dispose();
    }

    void ICharacterEventSpecStatusWidget.ReceiveHealthChanged() => SendHealth();

    void ICharacterEventSpecStatusWidget.ReceiveRegenEffectAdded() =>
        Send(_characterModel, static (component, character) => component.OnRegenEffectAdded(character));

    void ICharacterEventSpecStatusWidget.ReceiveUpdateCharacterWorkState() => SendWorkState();

    void IPetEventSpecStatusWidget.ReceivePetExpChanged() => Send(_petModel, static (component, pet) => component.OnPetExpChanged(pet));

    void IPetEventSpecStatusWidget.ReceivePetActivityChanged() => SendActivity();

    void IPetEventSpecStatusWidget.ReceivePetRankChanged() => Send(_petModel, static (component, pet) => component.OnPetRankChanged(pet));

    void IPetEventSpecStatusWidget.ReceivePetFavoriteChanged(PetModel pet) =>
        Send(pet, static (component, pet) => component.OnPetFavoriteChanged(pet));

    void IPetEventSpecStatusWidget.ReceivePetNameChanged() => Send(_petModel, static (component, pet) => component.OnPetNameChanged(pet));

    void IPetEventSpecStatusWidgetHunger.ReceiveHungerChanged(PetModel pet) => SendHunger(pet);

    void IPlayerEventSpecStatusWidget.ReceiveCurrentPetChanged() =>
        Send(_petModel, static (component, pet) => component.OnCurrentPetChanged(pet));

    void IPlayerEventSpecStatusWidget.ReceivePetActivityChanged() => SendActivity();

    /// <summary>
    /// Unregisters from the old models while the fields still hold them, then registers with the
    /// new ones. The player is listened to only while a pet is bound. The casts choose which of the
    /// two pet interfaces is meant, which lets DisableHunger drop one of them alone.
    /// </summary>
    private void BindPet(PetModel? pet)
    {
        _petModel?.EventDispatcher.Unregister((IPetEventSpecStatusWidget)this);
        _petModel?.EventDispatcher.Unregister((IPetEventSpecStatusWidgetHunger)this);
        _player?.EventDispatcher.Unregister(this);
        (_petModel, _player) = (pet, pet is null ? null : manager.Player);
        _petModel?.EventDispatcher.Register((IPetEventSpecStatusWidget)this);
        _petModel?.EventDispatcher.Register((IPetEventSpecStatusWidgetHunger)this);
        _player?.EventDispatcher.Register(this);
    }

    private void BindCharacter(CharacterModel? character)
    {
        _characterModel?.EventDispatcher.Unregister(this);
        _characterModel = character;
        _characterModel?.EventDispatcher.Register(this);
    }

    private void SendHealth() => Send(_characterModel, static (component, character) => component.OnHealthChanged(character));

    private void SendWorkState() =>
        Send(_characterModel, static (component, character) => component.OnCharacterWorkStateChanged(character));

    private void SendActivity() => Send(_petModel, static (component, pet) => component.OnPetActivityChanged(pet));

    /// <summary>
    /// Takes the pet as a parameter, since the hunger event brings its own. Each component gets
    /// both hooks in a row, hunger before health, before the next component has its turn.
    /// </summary>
    private void SendHunger(PetModel? pet) => Send(pet, static (component, pet) =>
    {
        component.OnPetHungerChanged(pet);
        component.OnPetHealthFromHungerChanged(pet);
    });

    /// <summary>
    /// The argument travels beside the hook so that the lambdas can be static and capture nothing.
    /// The list is enumerated directly: a hook that calls Add on this widget makes the enumeration
    /// throw.
    /// </summary>
    private void Send<T>(T argument, Action<StatusWidgetComponent, T> hook)
    {
        foreach (var component in _widgets)
            hook(component, argument);
    }
}
