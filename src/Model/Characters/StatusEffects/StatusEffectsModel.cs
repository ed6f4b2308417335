/*
 * Keeps a character's effects in a main list, in the order applied, and files those that need
 * ticking a second time: heal items in a queue, other updatable effects in an update list.
 * Applying checks immunity and slot, files the effect, then activates it and raises the event.
 * Every removal ends in the overload that takes an index, which unfiles the effect before
 * deactivating it. Update ticks what is filed and collects whatever has become inactive; the
 * collected effects are removed at the start and end of a tick.
 */
using System.Text;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Characters;

/// <summary>
/// The status effects that lie on one character. It never merges two effects: a caller that wants to stack or refresh one
/// looks it up and calls <see cref="ApplyEffectIncrements"/>.
/// </summary>
public sealed class StatusEffectsModel(CharacterModel character, World world)
{
    private readonly List<StatusEffect> _statusEffects = [];
    /// <summary>
    /// Holds effects that were Updatable when applied, except heal items, which have their own
    /// queue.
    /// </summary>
    private readonly List<StatusEffect> _statusEffectsUpdateList = [];
    /// <summary>
    /// Ended effects wait here, since removing them during a tick would shift the lists being
    /// walked.
    /// </summary>
    private readonly List<StatusEffect> _statusEffectsToRemove = [];

    // Healing items take turns, the strongest first; only the head is ticked.
    private readonly List<HealItemHealthRegenerationStatusEffect> _healItemsUpdateQueue = [];

    /// <summary>
    /// Raised while the effect is being filed, so before its activation and before
    /// OnStatusEffectAdded.
    /// </summary>
    public event Action? RegenEffectAdded;
    public event Action? RegenEffectRemoved;
    public event Action<StatusEffect>? OnStatusEffectAdded;
    public event Action<StatusEffect>? OnStatusEffectIncrementsApplied;
    public event Action<StatusEffect>? OnStatusEffectRemoved;

    public int Count => _statusEffects.Count;

    /// <summary>In the order in which they were applied.</summary>
    public IReadOnlyList<StatusEffect> Effects => _statusEffects;

    public bool HasHealItemRegenEffect => _healItemsUpdateQueue.Count > 0;

    /// <summary>Returns the new effect, even if it was refused.</summary>
    public StatusEffect ApplyStatusEffect(StatusEffectSettings settings)
    {
        var effect = StatusEffectFactory.Create(settings, world);
        ApplyStatusEffect(effect);
        return effect;
    }

    public void ApplyStatusEffect(StatusEffect effect)
    {
        var type = effect.TypeDescription;
        if (!CheckApplyStatusEffect(type))
            return;

        // An effect that allows multiple displaces nothing, even if it is also marked as
        // replacing.
        if (type is { ReplaceExisting: true, AllowMultiple: false })
            RemoveSlot(type.Slot);

        // A character already set in the settings is kept. It is filled in before Activate, so the
        // effect can rely on it there.
        effect.Settings.Character ??= character;
        _statusEffects.Add(effect);
        if (effect is HealItemHealthRegenerationStatusEffect regeneration)
            Enqueue(regeneration);
        else if (effect.Updatable)
            _statusEffectsUpdateList.Add(effect);

        effect.Activate(character);
        OnStatusEffectAdded?.Invoke(effect);
    }

    public bool CheckApplyStatusEffect(StatusEffectTypeDescription type)
    {
        if (character.SpiritCaveModifiers?.CheckStatusEffectImmunity(type) == true)
            return false;
        // The newcomer's own flags decide, not those of the effect in the slot: with the slot
        // taken, a type with neither flag is refused, while one with either passes.
        return type.AllowMultiple || type.ReplaceExisting || GetByEffectSlot(type.Slot) == null;
    }

    public void ApplyEffectIncrements(StatusEffect effect)
    {
        effect.ApplyEffectIncrements();
        OnStatusEffectIncrementsApplied?.Invoke(effect);
    }

    public void RemoveStatusEffect(StatusEffect? effect)
    {
        if (effect != null)
            RemoveStatusEffect(_statusEffects.IndexOf(effect));
    }

    public void RemoveStatusEffect<T>()
        where T : StatusEffect =>
        RemoveStatusEffect(GetByType<T>());

    public void RemoveStatusEffect(int index)
    {
        // IndexOf gives -1 for an effect that is no longer listed, so removing one twice does
        // nothing the second time.
        if (!_statusEffects.IsInRange(index))
            return;

        var effect = _statusEffects[index];
        _statusEffects.RemoveAt(index);
        _statusEffectsUpdateList.Remove(effect);
        if (effect is HealItemHealthRegenerationStatusEffect regeneration && _healItemsUpdateQueue.Remove(regeneration))
            RegenEffectRemoved?.Invoke();

        // By now the effect is out of all ticking lists, so code that runs from here on no longer
        // finds it on the character.
        effect.Deactivate(character);
        OnStatusEffectRemoved?.Invoke(effect);
    }

    /// <summary>Ends an effect with the next tick.</summary>
    public void SwitchOffStatusEffect(StatusEffect effect)
    {
        effect.IsActive = false;
        // An updatable effect is left to Tick, which sees the cleared flag; one that never ticks
        // has to be collected here.
        if (!effect.Updatable)
            _statusEffectsToRemove.Add(effect);
    }

    public void ClearStatusEffects()
    {
        while (_statusEffects.Count > 0)
            RemoveStatusEffect(_statusEffects.Count - 1);
    }

    public void ClearNonPersistentStatusEffects()
    {
        // FindAll returns a new list, so removing from the original does not disturb the loop.
        foreach (var effect in _statusEffects.FindAll(effect => !effect.TypeDescription.IsPersistent))
            RemoveStatusEffect(effect);
    }

    public void Update(double deltaTime)
    {
        // Takes out effects switched off since the last tick; the flush at the end handles those
        // that ended during this one.
        FlushRemovals();
        if (_healItemsUpdateQueue.Count > 0)
            Tick(_healItemsUpdateQueue[0], deltaTime);

        // By index: a tick may add effects, or kill the character and so clear them all.
        for (var i = 0; i < _statusEffectsUpdateList.Count; i++)
            Tick(_statusEffectsUpdateList[i], deltaTime);
        FlushRemovals();
    }

    /// <summary>
    /// If several effects share the slot, the one applied first is returned.
    /// </summary>
    public StatusEffect? GetByEffectSlot(string slot)
    {
        foreach (var effect in _statusEffects)
        {
            if (effect.TypeDescription.Slot == slot)
                return effect;
        }

        return null;
    }

    public T? GetByType<T>()
        where T : StatusEffect
    {
        foreach (var effect in _statusEffects)
        {
            if (effect is T found)
                return found;
        }

        return null;
    }

    public int CalculateRemainingRegenAmountFromHealItem() => SumOverHealItems(effect => effect.RemainingAmount);
    public int CalculateRemainingRegenTimeFromHealItem() => SumOverHealItems(effect => (float)effect.RemainingTime);

    /// <summary>Appends the effects and their timers to a diagnostic line.</summary>
    public string GetActiveStatusesStr(StringBuilder builder)
    {
        foreach (var effect in _statusEffects)
        {
            builder.Append(builder.Length > 0 ? " " : "").Append(effect.TypeDescription.Id);
            builder.Append(" timer:").AppendLookup(effect.RemainingTime, 2);
        }

        return builder.ToString();
    }

    private void RemoveSlot(string slot)
    {
        for (var i = _statusEffects.Count - 1; i >= 0; i--)
        {
            // Removing one effect may lead to the removal of others, so the index is checked again
            // before use.
            if (i < _statusEffects.Count && _statusEffects[i].TypeDescription.Slot == slot)
                RemoveStatusEffect(i);
        }
    }

    private void Enqueue(HealItemHealthRegenerationStatusEffect regeneration)
    {
        // A heal item gets the start cooldown only if none is queued; one that joins others goes
        // without.
        if (_healItemsUpdateQueue.Count == 0)
            regeneration.AddStartCooldown();
        _healItemsUpdateQueue.Add(regeneration);
        // Sorting at each insertion lets a stronger newcomer take over as head at once. The sort
        // is not stable, so items that compare as equal may swap places.
        _healItemsUpdateQueue.Sort(RegenPowerComparer.Instance);
        RegenEffectAdded?.Invoke();
    }

    private void Tick(StatusEffect effect, double deltaTime)
    {
        effect.Update(deltaTime);
        if (!effect.IsActive)
            _statusEffectsToRemove.Add(effect);
    }

    private void FlushRemovals()
    {
        // Read by index because a removal may switch off further effects and so lengthen this
        // list, which would make a foreach throw.
        for (var i = 0; i < _statusEffectsToRemove.Count; i++)
            RemoveStatusEffect(_statusEffectsToRemove[i]);
        _statusEffectsToRemove.Clear();
    }

    private int SumOverHealItems(Func<HealItemHealthRegenerationStatusEffect, float> value)
    {
        var sum = 0f;
        foreach (var effect in _healItemsUpdateQueue)
            sum += effect.IsActive ? value(effect) : 0;
        // Fractions are dropped once, from the total: 2.6 and 1.7 give 4, not 3.
        return (int)sum;
    }
}
