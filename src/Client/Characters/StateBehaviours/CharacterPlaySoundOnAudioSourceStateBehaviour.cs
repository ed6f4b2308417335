/*
 * Counts down a random pause while the state is updated, then may play a random sound from the
 * group that the skeleton lists under the id. Init finds the group and draws the first pause as
 * soon as the controller is known. Entering the state again doesn't restart the countdown, which
 * goes on from where it stood.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Audio;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Sounds of a skeleton that its states ask for by the group's id.</summary>
[Authored]
public sealed class StateAudioGroup
{
    public string GroupId { get; set; } = "";

    public string[] SoundViewIds { get; set; } = [];
}

/// <summary>Now and then plays one of a group of sounds while its state lasts, such as snoring.</summary>
public sealed class CharacterPlaySoundOnAudioSourceStateBehaviour : CharacterAnimStateBehaviourBase
{
    [Authored] private string _soundGroupId = "";

    /// <summary>The shortest and the longest pause, in seconds.</summary>
    [Authored] private Vector2 _randTime;

    /// <summary>The chance that a sound plays after a pause.</summary>
    [Authored] private float _weight = 1;
    [Authored] private bool _interruptAudioSource = true;
    [Authored] private bool _stopAudioOnStateExit = true;

    private string[] _sounds = [];
    private float _secondsLeft;

    public override void Init(CharacterAnimatorController characterAnimatorController)
    {
        base.Init(characterAnimatorController);
        var groups = characterAnimatorController.SkeletonContainer.StateBehaviourAudioGroups;
        // A missing group gives an empty array, and OnStateUpdate then returns at once.
        _sounds = groups.Find(group => group.GroupId == _soundGroupId)?.SoundViewIds ?? [];
        DrawPause(characterAnimatorController.Stage.Random);
    }

    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        // The countdown stands still while the manager, the audio source or the sounds are
        // missing.
        if (Controller is not { Manager: { } manager, SkeletonContainer.CustomAudioSource: { } source } || _sounds.Length == 0)
            return;

        _secondsLeft -= animator.Stage.Time.Delta;
        if (_secondsLeft > 0)
            return;

        var random = animator.Stage.Random;
        // With a weight of 0.25, about a quarter of the pauses end in a sound. If interrupting is
        // off, a source that is still playing makes this turn pass in silence, and a new pause is
        // drawn all the same.
        if (random.Value <= _weight && (_interruptAudioSource || !source.IsPlaying))
            PlaySound(manager, _sounds[random.Next(_sounds.Length)], source);

        DrawPause(random);
    }

    public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer)
    {
        // Stops whatever the source is playing, even if this state didn't start it.
        if (_stopAudioOnStateExit)
            Controller?.SkeletonContainer.CustomAudioSource?.Stop();
    }

    private static void PlaySound(GameManager manager, string id, AudioSource source)
    {
        // Only an id that is known to be missing is reported; while References is null, the id
        // goes on to the sound manager.
        if (manager.References?.AudioViews.ContainsKey(id) == false)
            GameLog.Warning($"can not find audioView with id '{id}'");
        else
            manager.SoundManager.PlaySound(id, source);
    }

    /// <summary>
    /// A draw of half a second or less becomes 5 seconds, so a range left at zero doesn't ask for a
    /// sound in each frame. With a range from 0.2 to 2, a draw of 0.4 gives 5 and one of 1.2 stays
    /// 1.2.
    /// </summary>
    private void DrawPause(UniformRandom random) =>
        _secondsLeft = random.Range(_randTime.X, _randTime.Y) is > 0.5f and var drawn ? drawn : 5;
}
