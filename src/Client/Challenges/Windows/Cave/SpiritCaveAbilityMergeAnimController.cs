/*
 * Plays the merge of two abilities into an epic one as two clips in a row. Show resets the state
 * and starts MergeAnimationObserver, which runs both clips through Play. The skip button writes
 * flags that this coroutine reads, and once the clips are over it invokes the callback instead.
 * The view does not close by itself: the callback's owner has to call Hide.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>Two abilities run together into an epic one. Whoever has seen that once may skip it.</summary>
public sealed class SpiritCaveAbilityMergeAnimController : ControllerBase
{
    private const string Merge = "Merge", EpicAbilityShow = "EpicAbilityShow";

    [Authored] private SpiritCaveAbilityView _abilityLeft;
    [Authored] private SpiritCaveAbilityView _abilityRight;
    [Authored] private SpiritCaveAbilityView _abilityFinal;
    [Authored] private Button _skipButton;
    [Authored] private Text _skipText;
    [Authored] private UiAnimator _animator;

    private GameManager _manager = null!;
    private Action? _onAfterMerge;
    private bool _animationEnded;
    /// <summary>
    /// Set after the first merge clip and not reset by Show, so later animations can be skipped
    /// from the start.
    /// </summary>
    private bool _enableSkipMergeAnim;
    /// <summary>
    /// Holds for the whole run of the animation: a skip during the first clip cuts the second short
    /// too.
    /// </summary>
    private bool _isSkipped;

    public void Init(GameManager manager)
    {
        _manager = manager;
        foreach (var view in (ReadOnlySpan<SpiritCaveAbilityView>)[_abilityLeft, _abilityRight, _abilityFinal])
            view.Init(manager);
        Listen(_skipButton, nameof(Button.Clicked), OnSkipClick);
    }

    public void Show(
        SpiritCaveAbilityDescription left, SpiritCaveAbilityDescription right, SpiritCaveAbilityDescription final, Action onAfterMerge)
    {
        (_onAfterMerge, _animationEnded, _isSkipped) = (onAfterMerge, false, false);
        Owner.SetActive(true);
        _abilityLeft.Show(left);
        _abilityRight.Show(right);
        _abilityFinal.Show(final);
        Run(MergeAnimationObserver());
    }

    public void Hide() => Owner.SetActive(false);

    private void OnSkipClick()
    {
        // One button has two meanings: it goes on when the animation has ended, and before that it
        // skips, provided skipping is allowed yet.
        if (_animationEnded)
            _onAfterMerge?.Invoke();
        else
            _isSkipped = _enableSkipMergeAnim;
    }

    private IEnumerator MergeAnimationObserver()
    {
        _skipText.Term = "ui_quests_button_skip";
        _skipButton.Owner.SetActive(_enableSkipMergeAnim);
        // Puts the second clip in its opening pose, so the epic does not show its last state from
        // an earlier run while the first clip plays.
        _animator.Sample(EpicAbilityShow, 0);
        yield return Play(Merge, UiSounds.SpiritCave.AbilitiesMerge);
        // From here on even a first-time viewer may skip, which leaves the second clip to cut
        // short.
        _enableSkipMergeAnim = true;
        _skipButton.Owner.SetActive(true);
        yield return Play(EpicAbilityShow, UiSounds.SpiritCave.AbilityAppearEpic);
        (_skipText.Term, _animationEnded) = ("next_conversation", true);
        _skipButton.Select();
    }

    /// <summary>
    /// Waits frame by frame until the clip ends or is skipped. If the skip came earlier, the loop
    /// is not entered and the clip jumps straight to its end, though its sound is still started.
    /// </summary>
    private IEnumerator Play(string clip, string sound)
    {
        _manager.SoundManager.PlaySound(sound);
        _animator.Play(clip);
        while (_animator.IsPlaying && !_isSkipped)
            yield return null;
        _animator.Stop();
        // Sets the final pose explicitly, so a skipped clip leaves the view just as a finished one
        // does.
        _animator.Sample(clip, _animator.ClipLength(clip));
    }
}
