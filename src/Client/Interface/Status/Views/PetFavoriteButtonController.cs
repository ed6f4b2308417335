/*
 * Switches the heart's mark and, on request, makes it swell once and shrink back.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The heart that marks a favourite.</summary>
public sealed class PetFavoriteButtonController : ControllerBase
{
    /// <summary>Seconds.</summary>
    private const float BeatTime = 0.25f;

    [Authored] private Button _button;
    [Authored] private SceneObject _checkedMark;

    public Button Button => _button;

    public void SetChecked(bool isChecked, bool withAnimation)
    {
        // A beat cut short leaves the mark enlarged, so the scale is reset below as well.
        StopAll();
        _checkedMark.SetActive(isChecked);
        _checkedMark.Transform.LocalScale = Vector3.One;
        if (isChecked && withAnimation)
            Run(Beat());
    }

    private IEnumerator Beat()
    {
        for (var time = 0f; time < BeatTime; time += Stage.Time.RealDelta)
        {
            // Half a sine wave: scale 1 at the start, 1.4 after 0.125 s, then back towards 1.
            _checkedMark.Transform.LocalScale = new Vector3(1 + 0.4f * MathF.Sin(MathF.PI * time / BeatTime));
            yield return null;
        }

        // The last frame falls short of the wave's end, so the exact size is restored.
        _checkedMark.Transform.LocalScale = Vector3.One;
    }
}
