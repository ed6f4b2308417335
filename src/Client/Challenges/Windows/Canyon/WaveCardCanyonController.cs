/*
 * Fills one wave card from a WaveCardContext. Show writes the numbers and title, then takes one
 * set of colours, background and glow for the card's status, and last fills the element icons. The
 * card keeps no state of its own between calls, so a change of status needs another Show.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>One wave: who comes, how strong, and what it is worth.</summary>
public sealed class WaveCardCanyonController : ControllerBase
{
    [Authored] private Image _emblem;
    [Authored] private Text _numberWave;
    [Authored] private Text _title;
    [Authored] private Text _mobsMaxLevel;
    [Authored] private Text _scoreText;
    [Authored] private Text _score;
    [Authored] private Text _timeBonusText;
    [Authored] private Text _timeBonus;
    [Authored] private Image[] _elements;
    [Authored] private SceneObject _numberGlow;

    /// <summary>In the order of <see cref="WaveCardStatusContext"/>; so are the colours and glows.</summary>
    [Authored] private SceneObject[] _backgrounds;
    [Authored] private Color[] _textColors = [];
    [Authored] private Color[] _emblemColors = [];
    [Authored] private bool[] _enableNumberGlow = [];

    public void Show(WaveCardContext context, References references)
    {
        Owner.SetActive(true);
        _numberWave.SetNumber(context.Number);
        _title.Term = context.Title;
        _mobsMaxLevel.SetNumber(context.MobsMaxLevel);
        _score.SetNumber(context.Score);
        _timeBonus.ShowNumber(context.TimeBonus, "+");

        var settings = GetSettingsByStatus(context.Status);
        // The emblem and its number share one colour; the texts below share the other.
        _emblem.Color = _numberWave.Color = settings.EmblemColor;
        _numberGlow.SetActive(settings.EnableNumberGlow);
        _title.Color = _scoreText.Color = _score.Color = _timeBonusText.Color = _timeBonus.Color = settings.TextColor;
        // Goes through all the backgrounds, so the one from an earlier status is switched off as
        // the new one comes on.
        foreach (var background in _backgrounds)
            background.SetActive(background == settings.Background);
        // Goes by the slots, so surplus elements are not drawn. A slot without an element, or with
        // an id that has no entry, passes null instead of failing; the fallback text is there
        // because a dictionary lookup does not take a null key.
        for (var i = 0; i < _elements.Length; i++)
            _elements[i].ShowSprite(references.Elements.GetValueOrDefault(context.MobElements.ElementAtOrDefault(i) ?? "")?.Icon);
    }

    /// <summary>
    /// The numeric value of the status is the index into all four arrays, so status 2 takes the
    /// third entry of each. A new or moved status needs the same change in each array, and an array
    /// that is too short throws here.
    /// </summary>
    private WaveCardStateSettings GetSettingsByStatus(WaveCardStatusContext status) =>
        new(_backgrounds[(int)status], _textColors[(int)status], _emblemColors[(int)status], _enableNumberGlow[(int)status]);

    /// <summary>
    /// Bundles the four values of one status, so that Show cannot mix entries of different ones.
    /// </summary>
    private readonly record struct WaveCardStateSettings(SceneObject Background, Color TextColor, Color EmblemColor, bool EnableNumberGlow);
}
