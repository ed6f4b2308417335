/*
 * Plays the phrases waiting in the character's speech model. UpdateState starts the Speak routine
 * if the marker is allowed, on screen and not speaking yet; the routine then empties the queue by
 * itself, so phrases added meanwhile need no new start. Hiding the marker or a clear event stops
 * it.
 */
using System.Collections;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The bubble that shows what a character says, one phrase after the other.</summary>
public sealed class CharacterMarkerSpeechController : CharacterMarkerPart, ICharacterEventSpecSpeech
{
    /// <summary>Seconds after which a phrase that has waited is no longer worth saying.</summary>
    private const double Patience = 5;

    [Authored] private SceneObject _bubble;
    [Authored] private Text _label;
    [Authored] private AlphaAnimation _alphaAnimation;
    [Authored] private Color _goodColor;
    [Authored] private Color _badColor;
    [Authored] private Color _neutralColor;

    /// <summary>
    /// Isn't cleared when the routine ends, so IsDone has to tell whether it still speaks.
    /// </summary>
    private Routine? _speechRoutine;

    public void ReceiveSpeechAdded()
    {
        // Off screen, a phrase is taken out and dropped, so that talk doesn't pile up unheard.
        if (Marker.IsVisibleOnScreen)
            UpdateState();
        else
            Model.SpeechModel.PopNextItem();
    }

    public void ReceiveSpeechClear() => StopSpeech();

    protected override void OnInit()
    {
        _alphaAnimation.CanvasGroup = _bubble.Get<CanvasGroup>();
        Model.EventDispatcher.Register(this);
    }

    protected override void OnDispose()
    {
        StopSpeech();
        Model.EventDispatcher.Unregister(this);
    }

    protected override void UpdateState()
    {
        if (!IsVisible)
            StopSpeech();
        else if (Marker.IsVisibleOnScreen && _speechRoutine is not { IsDone: false } && Model.SpeechModel.HasItems())
            _speechRoutine = Run(Speak());
    }

    private IEnumerator Speak()
    {
        while (Model.SpeechModel.PopNextItem() is { } phrase)
        {
            // The phrase is already out of the queue, so skipping loses it. One stamped 100 is
            // dropped once Now is past 105.
            if (BattleUi.Container.ConversationController.IsActive || Now > phrase.TsNow + Patience)
                continue;
            _label.SetLocalizedText(phrase.IsWritten ? Manager.ShowWritten(phrase.Text) : phrase.Text);
            _label.Color = phrase.Type switch { NotifyHudType.Good => _goodColor, NotifyHudType.Bad => _badColor, _ => _neutralColor };
            // In front of the names and bars of those who stand beside it.
            Marker.Owner.Index = int.MaxValue;
            _bubble.SetActive(true);
            _alphaAnimation.SetAlpha(0);
            _alphaAnimation.Play();
            // The fade in counts as part of the duration, the fade out comes on top: 3 seconds and
            // a fade of 0.5 make 3.5.
            yield return Wait.Seconds(phrase.Duration);
            _alphaAnimation.PlayInvert();
            yield return Wait.Seconds(_alphaAnimation.Duration);
        }
        _bubble.SetActive(false);
    }

    /// <summary>
    /// A stopped routine never reaches its own last line, so the bubble is switched off here.
    /// Phrases still waiting stay in the queue.
    /// </summary>
    private void StopSpeech()
    {
        _speechRoutine?.Stop();
        _alphaAnimation.Stop();
        _bubble.SetActive(false);
    }
}
