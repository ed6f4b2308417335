/*
 * Turns shots into heat and heat into the emission of the weapon's material. CreateEmissionBurst
 * only counts a shot and restarts the cooling; the glow changes when UpdateEmissionCycle runs,
 * which has to be called each frame. Init makes the weapon cold again.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Lets a gun glow with each shot and cool down again.</summary>
public sealed class WeaponEffectsController : Component
{
    [Authored] private Renderer _renderer;
    [Authored] private Color _maxEmissionColor = new(0.9f, 0.3f, 0.05f);

    /// <summary>Shots until it is at its hottest.</summary>
    [Authored] private int _shotCount = 5;

    /// <summary>Seconds.</summary>
    [Authored] private float _chillTimePerShot = 0.6f;

    /// <summary>
    /// Stays between 0 and _shotCount; at 0 the cycle returns early, which also keeps it from
    /// dividing by zero.
    /// </summary>
    private int _currentShotCount;
    private float _timer;

    public void Init()
    {
        (_currentShotCount, _timer) = (0, 0);
        UpdateEmission(0);
    }

    public void CreateEmissionBurst() => (_currentShotCount, _timer) = (Math.Min(_currentShotCount + 1, _shotCount), 0);

    public void UpdateEmissionCycle()
    {
        if (_currentShotCount == 0)
            return;

        _timer += Stage.Time.Delta;
        // With three shots of five and 0.6 seconds each, cooling takes 1.8 seconds: heat starts
        // near 0.6 and is 0.3 after 0.9 seconds.
        var left = Math.Max(1 - _timer / (_chillTimePerShot * _currentShotCount), 0);
        UpdateEmission(left * _currentShotCount / _shotCount);
        if (left == 0)
            _currentShotCount--;
    }

    private void UpdateEmission(float heat)
    {
        var material = _renderer.OwnMaterial();
        material.Set(ShaderProperties.EmissionColorId, _maxEmissionColor.ToVector() * heat);
        material.SetKeyword(ShaderProperties.EMISSION_KEY, heat > 0);
    }
}
