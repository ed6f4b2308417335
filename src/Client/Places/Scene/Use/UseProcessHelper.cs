/*
 * Runs a timed action in the player's queue with a progress bar and a looping sound. StartProcess
 * queues the action and hands it to Watch, which can also follow an action queued elsewhere.
 * Whichever way the action ends, Detach clears up, and only completion calls onSuccess. One action
 * is followed at a time, as the bar, the subscriptions and the sound are shared.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Shows the progress of an action that takes the player some time, until it ends in whichever way.</summary>
public sealed class UseProcessHelper(BattleController battle) : BattleBehaviour(battle)
{
    private const float UsualScale = 0.75f;

    private static readonly Vector3 UsualOffset = new(0, 70, 0);

    private readonly ProgressBarSlot _progressBar = new(battle, "@ChestProgressBar");
    private readonly Subscriptions _ofAction = new();
    private AudioView? _loopSound;

    /// <summary>Keeps the player busy for some seconds.</summary>
    public void StartProcess(
        Transform anchor, float duration, IReadOnlyList<AudioView> soundsOnComplete, AudioView? loopSound, Action onSuccess)
    {
        var wait = new UnlockModel(new UnlockDescription(duration), unlocked: false, isSealed: false, World);
        var action = PlayerModel.Enqueue(new UnlockLootObjectAction(PlayerModel, null, Battle.Location, wait, World));
        Watch(anchor, action, duration, () =>
        {
            if (duration > 0 && soundsOnComplete.Count > 0)
                Manager.SoundManager.PlaySound(soundsOnComplete[World.Random.Next(soundsOnComplete.Count)]);
            onSuccess();
        });
        // Must come after Watch, whose Detach stops and forgets the current loop sound. Set
        // earlier, the new sound would be dropped at once.
        if (duration > 0)
            Manager.SoundManager.PlayLoopSound(_loopSound = loopSound, null, is3D: false);
    }

    /// <summary>Shows the progress of an action that is queued already.</summary>
    public void Watch(
        Transform anchor, CharacterAction action, double duration, Action onSuccess, float scale = UsualScale, Vector3? offset = null)
    {
        // Lets go of the action watched before, so its end can't hide the new bar or call its old
        // onSuccess.
        Detach();
        _ofAction.Add(action, nameof(action.Cleared), (CharacterAction _) => Detach());
        _ofAction.Add(action, nameof(action.Poped), (CharacterAction _) => Detach());
        _ofAction.Add(action, nameof(action.Completed), (CharacterAction _) =>
        {
            // Cleared up before the callback, so that onSuccess may start another process without
            // having it torn down here.
            Detach();
            onSuccess();
        });
        if (duration > 0)
            _progressBar.Show(anchor, duration, scale, offset ?? UsualOffset);
    }

    public override void Dispose()
    {
        Detach();
        base.Dispose();
    }

    private void Detach()
    {
        _ofAction.End();
        _progressBar.Hide();
        Manager.SoundManager.StopLoopSound(_loopSound);
        _loopSound = null;
    }
}
