using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Turns what happens to a character into the few notifications that each of its views needs.</summary>
public sealed class CharacterEventSpecializationDispatcher(CharacterModel character)
    : EventSpecializationDispatcher<CharacterModel>(character)
{
    private List<ICharacterEventSpecPetHealthBar>? _petHealthBar;
    private List<ICharacterEventSpecHealthChanges>? _healthChanges;
    private List<ICharacterEventSpecStatusEffects>? _statusEffects;
    private List<ICharacterEventSpecSpeech>? _speech;
    private List<ICharacterEventSpecHealthBar>? _healthBar;
    private List<ICharacterEventSpecName>? _name;
    private List<ICharacterEventSpecTitle>? _title;
    private List<ICharacterEventSpecPetCastAttack>? _petCastAttack;
    private List<ICharacterEventSpecVip>? _vip;
    private List<ICharacterEventSpecStatusWidget>? _statusWidget;
    private List<ICharacterEventSpecAchievements>? _achievements;

    public void Register(ICharacterEventSpecPetHealthBar listener) => Register(ref _petHealthBar, listener);
    public void Register(ICharacterEventSpecHealthChanges listener) => Register(ref _healthChanges, listener);
    public void Register(ICharacterEventSpecStatusEffects listener) => Register(ref _statusEffects, listener);
    public void Register(ICharacterEventSpecSpeech listener) => Register(ref _speech, listener);
    public void Register(ICharacterEventSpecHealthBar listener) => Register(ref _healthBar, listener);
    public void Register(ICharacterEventSpecName listener) => Register(ref _name, listener);
    public void Register(ICharacterEventSpecTitle listener) => Register(ref _title, listener);
    public void Register(ICharacterEventSpecPetCastAttack listener) => Register(ref _petCastAttack, listener);
    public void Register(ICharacterEventSpecVip listener) => Register(ref _vip, listener);
    public void Register(ICharacterEventSpecStatusWidget listener) => Register(ref _statusWidget, listener);
    public void Register(ICharacterEventSpecAchievements listener) => Register(ref _achievements, listener);

    public void Unregister(ICharacterEventSpecPetHealthBar listener) => _petHealthBar?.Remove(listener);
    public void Unregister(ICharacterEventSpecHealthChanges listener) => _healthChanges?.Remove(listener);
    public void Unregister(ICharacterEventSpecStatusEffects listener) => _statusEffects?.Remove(listener);
    public void Unregister(ICharacterEventSpecSpeech listener) => _speech?.Remove(listener);
    public void Unregister(ICharacterEventSpecHealthBar listener) => _healthBar?.Remove(listener);
    public void Unregister(ICharacterEventSpecName listener) => _name?.Remove(listener);
    public void Unregister(ICharacterEventSpecTitle listener) => _title?.Remove(listener);
    public void Unregister(ICharacterEventSpecPetCastAttack listener) => _petCastAttack?.Remove(listener);
    public void Unregister(ICharacterEventSpecVip listener) => _vip?.Remove(listener);
    public void Unregister(ICharacterEventSpecStatusWidget listener) => _statusWidget?.Remove(listener);
    public void Unregister(ICharacterEventSpecAchievements listener) => _achievements?.Remove(listener);

    public void ShootPetHealthBarUpdateHealth() => Shoot(_petHealthBar, view => view.ReceiveUpdateHealth());
    public void ShootPetHealthBarUpdateState() => Shoot(_petHealthBar, view => view.ReceiveUpdateState());

    public void ShootHealthChangesHealthChanged(double oldHealth, double newHealth, HitParams hit) => Shoot(
        _healthChanges,
        (oldHealth, newHealth, hit),
        (view, change) => view.ReceiveHealthChanged(change.oldHealth, change.newHealth, change.hit));

    public void ShootHealthChangesHit(HitParams hit) => Shoot(_healthChanges, hit, (view, taken) => view.ReceiveHit(taken));
    public void ShootHealthChangesRevive() => Shoot(_healthChanges, view => view.ReceiveRevive());

    public void ShootStatusEffectsStatusEffectAdded(StatusEffect effect) =>
        Shoot(_statusEffects, effect, (view, added) => view.ReceiveStatusEffectAdded(added));

    public void ShootStatusEffectsStatusEffectRemoved(StatusEffect effect) =>
        Shoot(_statusEffects, effect, (view, removed) => view.ReceiveStatusEffectRemoved(removed));

    public void ShootStatusEffectsStatusEffectIncrementsApplied(StatusEffect effect) =>
        Shoot(_statusEffects, effect, (view, renewed) => view.ReceiveStatusEffectIncrementsApplied(renewed));

    public void ShootStatusEffectsDeath() => Shoot(_statusEffects, view => view.ReceiveDeath());
    public void ShootSpeechSpeechAdded() => Shoot(_speech, view => view.ReceiveSpeechAdded());
    public void ShootSpeechSpeechClear() => Shoot(_speech, view => view.ReceiveSpeechClear());
    public void ShootHealthBarUpdateHealth() => Shoot(_healthBar, view => view.ReceiveUpdateHealth());
    public void ShootHealthBarUpdateState() => Shoot(_healthBar, view => view.ReceiveUpdateState());
    public void ShootNameUpdateState() => Shoot(_name, view => view.ReceiveUpdateState());

    public void ShootNameActiveWorkChanged(CharacterModel worker) =>
        Shoot(_name, worker, (view, who) => view.ReceiveActiveWorkChanged(who));

    public void ShootTitleUpdateState() => Shoot(_title, view => view.ReceiveUpdateState());

    public void ShootPetCastAttackActionsChanged(CharacterActions actions, CharacterAction action) =>
        Shoot(_petCastAttack, (actions, action), (view, change) => view.ReceiveActionsChanged(change.actions, change.action));

    public void ShootVipUpdateState() => Shoot(_vip, view => view.ReceiveUpdateState());
    public void ShootStatusWidgetHealthChanged() => Shoot(_statusWidget, view => view.ReceiveHealthChanged());
    public void ShootStatusWidgetRegenEffectAdded() => Shoot(_statusWidget, view => view.ReceiveRegenEffectAdded());
    public void ShootStatusWidgetUpdateCharacterWorkState() => Shoot(_statusWidget, view => view.ReceiveUpdateCharacterWorkState());
    public void ShootAchievementsUpdateState() => Shoot(_achievements, view => view.ReceiveUpdateState());

    internal void ProxyOnHealthChanged(double oldHealth, double newHealth, HitParams hit)
    {
        ShootPetHealthBarUpdateHealth();
        ShootHealthChangesHealthChanged(oldHealth, newHealth, hit);
        ShootHealthBarUpdateHealth();
    }

    internal void ProxyOnHit(HitParams hit) => ShootHealthChangesHit(hit);
    internal void ProxyOnRevive() => ShootHealthChangesRevive();

    internal void ProxyOnDeath()
    {
        ShootPetHealthBarUpdateState();
        ShootStatusEffectsDeath();
        ShootHealthBarUpdateState();
        ShootNameUpdateState();
        ShootTitleUpdateState();
    }

    internal void ProxyOnModelNameChanged()
    {
        ShootPetHealthBarUpdateState();
        ShootNameUpdateState();
    }

    /// <summary>Starts to pass on the events of the character's companions, once they all exist.</summary>
    internal void Bind()
    {
        Emitter.NetworkModel.OnTitleChange += ProxyOnNetworkModelTitleChange;
        Emitter.NetworkModel.OnDivisionChange += ProxyOnNetworkModelDivisionChange;
        Emitter.NetworkModel.OnVipChange += ProxyOnNetworkModelVipChange;
        Emitter.NetworkModel.OnAchievementChange += ProxyOnNetworkModelAchievementChange;
        Emitter.Taming.OnChange += ProxyOnChangeDefenders;
        Emitter.StatusEffects.RegenEffectAdded += ProxyOnRegenEffectAdded;
        Emitter.StatusEffects.OnStatusEffectAdded += ProxyOnStatusEffectAdded;
        Emitter.StatusEffects.OnStatusEffectIncrementsApplied += ProxyOnStatusEffectIncrementsApplied;
        Emitter.StatusEffects.OnStatusEffectRemoved += ProxyOnStatusEffectRemoved;
        Emitter.States.Wounded.Changed += ProxyOnWoundedChanged;
        Emitter.States.Eating.Changed += ProxyOnEatingChanged;
        Emitter.Actions.Changed += ProxyOnActionsChanged;
        Emitter.SpeechModel.OnAdded += ProxyOnSpeechAdded;
        Emitter.SpeechModel.OnClear += ProxyOnSpeechClear;
        Emitter.Stats.Health.AmountChanged += ProxyOnHealthAmountChanged;
        Emitter.Stats.Health.MaximumChanged += ProxyOnHealthMaximumChanged;
        Emitter.Worker?.OnWorkObjectChanged += ProxyOnActiveWorkChanged;
        Emitter.Worker?.OnWorkTaskChanged += ProxyOnWorkTaskFromBehaviourChanged;
    }

    private void ProxyOnNetworkModelTitleChange() => ShootTitleUpdateState();
    private void ProxyOnNetworkModelDivisionChange() => ShootTitleUpdateState();
    private void ProxyOnNetworkModelVipChange() => ShootVipUpdateState();
    private void ProxyOnNetworkModelAchievementChange() => ShootAchievementsUpdateState();
    private void ProxyOnStatusEffectAdded(StatusEffect effect) => ShootStatusEffectsStatusEffectAdded(effect);
    private void ProxyOnStatusEffectIncrementsApplied(StatusEffect effect) => ShootStatusEffectsStatusEffectIncrementsApplied(effect);
    private void ProxyOnStatusEffectRemoved(StatusEffect effect) => ShootStatusEffectsStatusEffectRemoved(effect);
    private void ProxyOnSpeechAdded() => ShootSpeechSpeechAdded();
    private void ProxyOnSpeechClear() => ShootSpeechSpeechClear();
    private void ProxyOnHealthAmountChanged(int oldAmount, int newAmount) => ShootStatusWidgetHealthChanged();
    private void ProxyOnEatingChanged(State eating) => ShootStatusWidgetUpdateCharacterWorkState();
    private void ProxyOnWorkTaskFromBehaviourChanged(CharacterModel worker) => ShootStatusWidgetUpdateCharacterWorkState();
    private void ProxyOnActionsChanged(CharacterActions actions, CharacterAction action) => ShootPetCastAttackActionsChanged(actions, action);

    /// <summary>A pet is wounded by a change of its health, and only after the views have heard of that one.</summary>
    private void ProxyOnWoundedChanged(State wounded)
    {
        ShootHealthBarUpdateHealth();
        ShootStatusWidgetHealthChanged();
    }

    private void ProxyOnHealthMaximumChanged()
    {
        ShootPetHealthBarUpdateHealth();
        ShootHealthBarUpdateHealth();
        ShootStatusWidgetHealthChanged();
    }

    private void ProxyOnRegenEffectAdded()
    {
        ShootPetHealthBarUpdateHealth();
        ShootHealthBarUpdateHealth();
        ShootStatusWidgetRegenEffectAdded();
    }

    private void ProxyOnChangeDefenders()
    {
        ShootPetHealthBarUpdateState();
        ShootHealthBarUpdateState();
    }

    private void ProxyOnActiveWorkChanged(CharacterModel worker)
    {
        ShootNameActiveWorkChanged(worker);
        ShootStatusWidgetUpdateCharacterWorkState();
    }
}
