/*
 * Play puts an effect at the front of the list and pauses the one that was there; Update runs the
 * front one alone. When that finishes it goes to the pool, and the next in the list puts its
 * material back on at the following Update. Covered effects get no updates, but measure their time
 * by the clock, and so may be over soon after they surface.
 */
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>A character's material effects: the newest shows, the others wait beneath it.</summary>
public sealed class CharacterMaterialEffectsRotation(MaterialEffectsManager effectsManager, CharacterMaterialController materialController)
{
    /// <summary>The first is on top.</summary>
    private readonly List<CharacterMaterialEffect> _effects = [];
    private readonly Queue<CharacterMaterialEffect> _effectsPool = [];

    public void Play(object owner, MaterialViewDescription view, double duration)
    {
        if (view.Prefab.Length > 0)
            Play(owner, view.Prefab, duration);
    }

    /// <param name="duration">Seconds.</param>
    public void Play(object owner, string id, double duration)
    {
        // A continuous effect on top turns down its own renewal too; it has to end or be cleared
        // first.
        if (_effects is [{ Continuous: true }, ..] || effectsManager.GetEffect(id) is null)
            return;
        var effect = _effects.Find(entry => ReferenceEquals(entry.Owner, owner) && entry.Id == id);
        if (effect is null)
        {
            effect = _effectsPool.TryDequeue(out var free) ? free : new CharacterMaterialEffect(effectsManager, materialController);
            effect.Setup(owner, id, duration);
        }
        else
        {
            effect.Renew(duration);
        }
        // Sends the covered effect back to Inactive, from where it applies its material again once
        // it is on top.
        if (_effects is [var top, ..] && top != effect)
            top.Pause();
        _effects.Remove(effect);
        _effects.Insert(0, effect);
        Update();
    }

    /// <summary>The owner's newest effect fades out, or goes unseen if it is covered.</summary>
    public void Stop(object owner)
    {
        var index = _effects.FindIndex(entry => ReferenceEquals(entry.Owner, owner));
        if (index == 0)
            _effects[0].Stop();
        else if (index > 0)
            RemoveAt(index);
        Update();
    }

    /// <summary>All effects of the owner go at once.</summary>
    public void Clear(object owner)
    {
        // Backwards, so that a removal doesn't shift the entries still to be checked.
        for (var i = _effects.Count - 1; i >= 0; i--)
        {
            if (ReferenceEquals(_effects[i].Owner, owner))
                RemoveAt(i);
        }
    }

    public void Update()
    {
        if (_effects is not [var top, ..])
            return;
        top.Update();
        if (top.IsFinished)
            RemoveAt(0);
    }

    public void Dispose()
    {
        _effects.Clear();
        _effectsPool.Clear();
    }

    private void RemoveAt(int index)
    {
        // Play may hand it out again; Setup then overwrites all that the last run left.
        _effectsPool.Enqueue(_effects[index]);
        _effects.RemoveAt(index);
        if (_effects.Count == 0)
            materialController.RemoveMaterialEffect();
    }
}
