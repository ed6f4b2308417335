/*
 * Draws one star of a rank by filling its image in fifths and switching its glow.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A star whose points light up one by one.</summary>
public sealed class MurvelRankStarView : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _segments;
    [Authored] private SceneObject _glow;

    /// <summary>
    /// The cast avoids integer division: 2 points fill 0.4, not 0.
    /// </summary>
    public void ShowSegments(int amount) => _segments.FillAmount = (float)amount / MurvelRankStarsViewController.SegmentsPerStar;

    public void SetGlowActive(bool active) => _glow.SetActive(active);
}
