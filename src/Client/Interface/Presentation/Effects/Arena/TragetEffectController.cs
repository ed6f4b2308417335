/*
 * Shows a charge that grows with progress and ends in an explosion. SetEffectActive(true) reveals
 * the root and triggers its animation, SetProgress scales the parts and raises the particle rates,
 * and SetEffectActive(false) spawns the explosion and starts the delayed hiding. The scales noted
 * in OnCreate are the base for all growth.
 */
using System.Collections;
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>What the casters of an arena charge: it grows and crackles until it explodes.</summary>
public sealed class TragetEffectController : Component
{
    [Authored] private float _hideDelay;
    [Authored] private float _explosionDelay = 1;
    [Authored] private Animator _animator;
    [Authored] private float _scaleMultiplier = 1;
    [Authored] private SceneObject _root;
    [Authored] private Transform[] _scaleTransforms = [];
    [Authored] private ParticleRenderer _ligtningEffect;
    [Authored] private ParticleRenderer _derbisEffect;

    /// <summary>Particles a second without charge and at full charge.</summary>
    [Authored] private Vector2 _lightningEmitRange;
    [Authored] private Vector2 _derbisEmitRange;

    private Vector3[] _startScales = [];

    [Authored]
    public FxSpawner FxExplosion { get; private set; }

    public bool Activated { get; private set; }

    /// <summary>Has the explosion in the pool before it is needed.</summary>
    public void WarmUpEffects(FxManager manager) => manager.Spawn(new FxSpawnArgs
    {
        Prefab = FxExplosion.SpawnArgs.Prefab,
        Position = new Vector3(0, 1000, 0),
        SpawnIfOutOfCamera = true,
    })?.RequestDespawn();

    /// <param name="callback">Called when it has exploded and is gone.</param>
    public void SetEffectActive(bool active, Action? callback = null)
    {
        if (active)
        {
            _root.SetActive(Activated = true);
            _animator.SetTrigger("Show");
            return;
        }
        // The explosion starts at once, while the root stays visible and Activated stays true
        // until its delay is over.
        FxExplosion.Spawn();
        Run(Hide(callback));
    }

    /// <summary>
    /// Takes 0 to 1 and clamps the rest. With a multiplier of 3, a value of 0.5 gives every part
    /// twice its first scale.
    /// </summary>
    public void SetProgress(float value)
    {
        value = Math.Clamp(value, 0, 1);
        _ligtningEffect.Rate = float.Lerp(_lightningEmitRange.X, _lightningEmitRange.Y, value);
        _derbisEffect.Rate = float.Lerp(_derbisEmitRange.X, _derbisEmitRange.Y, value);
        // Growth is reckoned from the first scales, not the current ones, so repeated calls don't
        // add up and progress may also fall.
        for (var i = 0; i < _startScales.Length; i++)
            _scaleTransforms[i].LocalScale = _startScales[i] * float.Lerp(1, _scaleMultiplier, value);
    }

    protected override void OnCreate()
    {
        // Read before any progress is applied; until then the array is empty and SetProgress
        // scales nothing.
        _startScales = Array.ConvertAll(_scaleTransforms, static part => part.LocalScale);
        _root.SetActive(false);
    }

    private IEnumerator Hide(Action? callback)
    {
        yield return Wait.Seconds(_explosionDelay);
        _root.SetActive(Activated = false);
        // The second wait begins after the root is hidden, so the callback comes after both delays
        // together.
        yield return Wait.Seconds(_hideDelay);
        callback?.Invoke();
    }
}
