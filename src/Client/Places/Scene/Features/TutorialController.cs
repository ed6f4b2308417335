/*
 * While the intro's music has not been dealt with, the two music methods decide when the
 * location's theme takes over: once nothing is playing, or by fading the intro out. Apart from
 * that, each pet added to the pocket queues a dialog about its fight class.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Client.Places;

/// <summary>Hands the music of the intro over to that of the location, and explains new fight classes.</summary>
public sealed class TutorialController : BattleBehaviour, IBattlePart
{
    private bool _introMusicHandled;

    public TutorialController(BattleController battle) : base(battle) =>
        Listen(Player.Pets.PetPocket, nameof(PetPocketModel.OnAdded), (PetModel pet) => ExplainFightClass(pet.AvatarDescription.FightClass));

    /// <summary>None without music of its own, and once that has been dealt with.</summary>
    private VideoDescription? Intro =>
        !_introMusicHandled && World.References.Videos.GetValueOrDefault("game_start") is { MusicSoundId.Length: > 0 } intro ? intro : null;

    private SoundManager Sound => Manager.SoundManager;

    public void TryStartHubMusicIfIntroFinished(AudioView? locationTheme)
    {
        // The flag stays unset, so this can be asked again and the intro can still be handed over
        // later.
        if (Intro is not null && !Sound.IsMusicPlaying)
            Sound.PlayMusic(locationTheme, loop: true);
    }

    public void FadeOutIntroMusicAndStartHub(AudioView? locationTheme)
    {
        if (Intro is not { } intro)
            return;

        // Set even if other music is playing by now; from here on both music methods do nothing.
        _introMusicHandled = true;
        if (Sound.CurrentMusicId == intro.MusicSoundId)
            Sound.FadeOutCurrentMusic(intro.MusicFadeOutDuration, () => Sound.PlayMusic(locationTheme, loop: true));
    }

    /// <summary>
    /// Queued for each pet, whether or not its class is known already; the presenter's CanShow
    /// decides when its turn comes.
    /// </summary>
    private void ExplainFightClass(AvatarFightClassDescription? fightClass) =>
        Battle.BattleDialogsPresenter.Add(new AvatarFightClassInfoDialogPresenter(Manager, fightClass));
}
