/*
 * Fills one sector from an EmotionView and tints its background. EmotionsButton calls Init on its
 * sectors once, then SetHighlight on them at each pick, and reads Emotion back when the choice is
 * made.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One sector of the emotion wheel.</summary>
public sealed class EmotionButton : ControllerBase
{
    [Authored] private Image _background;
    [Authored] private Image _icon;
    [Authored] private Color _activeColor;
    [Authored] private Color _inactiveColor;

    /// <summary>None for an empty sector.</summary>
    [NotAuthored]
    public EmotionView? Emotion { get; private set; }

    public void Init(EmotionView? emotion)
    {
        Emotion = emotion;
        // A sector without an emotion is switched off whole; otherwise the icon's name is built
        // from the Id, so "speech" shows "emotespeech".
        Owner.SetActive(emotion is not null);
        _icon.ShowSprite(emotion is null ? null : "emote" + emotion.Id);
    }

    public void SetHighlight(bool highlighted) => _background.Color = highlighted ? _activeColor : _inactiveColor;
}
