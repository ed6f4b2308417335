using System.Collections;
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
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

    /// <summary>Pixels that a bubble keeps from the edges.</summary>
    private const float Margin = 8;

    [Authored] private SceneObject _bubble;
    [Authored] private Text _label;
    [Authored] private AlphaAnimation _alphaAnimation;
    [Authored] private Color _goodColor;
    [Authored] private Color _badColor;
    [Authored] private Color _neutralColor;

    private Routine? _speechRoutine;

    /// <summary>Whoever stands at an edge of the screen, or beside somebody who speaks, is understood all the same.</summary>
    /// <param name="spoken">Where others have words in this frame; these are added.</param>
    public void KeepReadable(List<Area> spoken)
    {
        if (!_bubble.ActiveSelf)
            return;

        var bars = BattleUi.Container.MainUiController.Container.EnemyHealthBarsController;
        var (bubble, place) = ((Rect)_bubble.Transform, ((Rect)Transform).ScreenArea().Center);
        FollowUi.KeepClear(bubble, place.X, BattleUi);
        var area = bubble.ScreenArea();
        var (low, high) = (area.Size.Y / 2 + Margin, Stage.Screen.Size.Y - area.Size.Y / 2 - Margin);
        foreach (var bar in (ReadOnlySpan<EnemyHealthBarController>)[bars.EnemyHealthController, bars.BossHealthController])
        {
            var taken = ((Rect)bar.Transform).ScreenArea();
            if (bar.Character is not null && area.Max.X > taken.Min.X && area.Min.X < taken.Max.X)
                high = Math.Min(high, taken.Min.Y - area.Size.Y / 2 - Margin);
        }

        if (place.Y < Stage.Screen.Size.Y + area.Size.Y) // Further up, its speaker can't be seen either.
            bubble.Position += (Math.Clamp(place.Y, low, Math.Max(low, high)) - area.Center.Y) * Vector3.UnitY;
        for (var i = 0; i < spoken.Count; i++)
        {
            area = bubble.ScreenArea();
            if (area.Clip(spoken[i]).IsEmpty)
                continue;
            bubble.Position += (spoken[i].Max.Y + Margin - area.Min.Y) * Vector3.UnitY;
            i = -1; // Further up it may have come upon another.
        }

        if (Marker.IsVisibleOnScreen)
            spoken.Add(bubble.ScreenArea());
    }

    public void ReceiveSpeechAdded()
    {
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
            if (BattleUi.Container.ConversationController.IsActive || Now > phrase.TsNow + Patience)
                continue;
            _label.SetLocalizedText(phrase.IsWritten ? Manager.ShowWritten(phrase.Text) : phrase.Text);
            _label.Color = phrase.Type switch { NotifyHudType.Good => _goodColor, NotifyHudType.Bad => _badColor, _ => _neutralColor };
            SetSpeaking(true);
            _bubble.SetActive(true);
            _alphaAnimation.SetAlpha(0);
            _alphaAnimation.Play();
            yield return Wait.Seconds(phrase.Duration);
            _alphaAnimation.PlayInvert();
            yield return Wait.Seconds(_alphaAnimation.Duration);
        }
        SetSpeaking(false);
    }

    private void StopSpeech()
    {
        _speechRoutine?.Stop();
        _alphaAnimation.Stop();
        SetSpeaking(false);
    }

    private void SetSpeaking(bool speaks)
    {
        _bubble.SetActive(speaks);
        BattleUi.Container.CharacterMarkers.SetSpeaking(Marker, speaks);
    }
}
