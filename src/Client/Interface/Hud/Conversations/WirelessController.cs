using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows what is said in passing, a line at a time, while the player goes on. A line that is cut short goes on later.</summary>
public sealed class WirelessController : BattleHudPart
{
    /// <summary>Seconds beyond those of a speech bubble, whenever a line appears: the player looks at other things as well.</summary>
    private const double Glance = 1.5;

    /// <summary>Share of the time for which a line stands still while the player walks, and has to look where.</summary>
    private const double Distraction = 0.2;

    /// <summary>Seconds between two lines, and before the first.</summary>
    private const double Pause = 0.3;

    [Authored] private SceneObject _plate;
    [Authored] private Text _name;
    [Authored] private Text _text;
    [Authored] private CustomizableImageController _face;

    private ConversationLine? _line;

    /// <summary>Seconds for which the line still has to be there.</summary>
    private double _left;
    private double _nextAt;

    /// <summary>Whether somebody who calls now is heard now.</summary>
    public bool IsFree => !IsOutOfPlace && Manager.UiManager.Announcements == 0;

    /// <summary>A line is on the screen.</summary>
    public bool IsSpeaking => _plate.ActiveSelf;

    /// <summary>Nobody listens in a fight or between the arena's waves, and other boxes have their say first.</summary>
    private bool IsOutOfPlace =>
        !Battle.IsPlaying || Battle.HasDialogs() || BattleUi.IsInCutscene || Battle.Leisure is { IsFighting: true } || Player.IsCombatState()
        || (Player.CanyonChallengeModel is { IsPlayerAtLocation: true } run && run.IsChallengeActive(Player.Vips.Global.IsActive));

    protected override void OnInit() => _plate.SetActive(false);

    protected override void OnDisable() => FallSilent();

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;

        var now = Stage.Time.Now;
        if (_plate.ActiveSelf)
        {
            _left -= Stage.Time.Delta * (Hero.Movement.Direction is null ? 1 : 1 - Distraction);
            if (_left <= 0 || IsOutOfPlace)
                FallSilent();
        }
        else if (World.Conversations.GetUnheardLine() is not { } line || !IsFree)
        {
            _nextAt = now + Pause;
        }
        else if (now >= _nextAt)
        {
            Say(line);
        }
    }

    /// <summary>A line is heard once it was there for as long as its words take, also if that came in pieces.</summary>
    private void FallSilent()
    {
        if (!_plate.ActiveSelf || !IsInited)
            return;
        _left -= Glance;
        if (_left <= 0)
        {
            // What the player has left behind meanwhile is gone already, and the next line isn't heard yet.
            if (World.Conversations.GetUnheardLine() == _line)
                World.Conversations.SetLineHeard();
            _line = null;
        }

        _plate.SetActive(false);
        _nextAt = Stage.Time.Now + Pause;
    }

    private void Say(ConversationLine line)
    {
        var speaker = line.AvatarView ?? Hero.AvatarView;
        var words = line.LocalizationId.ToLocalized();
        _name.Term = speaker.Name;
        _text.SetLocalizedText(words);
        _face.Setup(Manager, speaker.GetPortraitIcon(line.PortraitEmotion), speaker.PortraitHairLayer, speaker.PortraitSkinLayer);
        _plate.SetActive(true);
        _left += Glance;
        if (line == _line)
            return;

        _line = line;
        _left = References.ConversationView.CalculateTextDuration(words, World) + Glance;
        Manager.SoundManager.PlaySound(UiSounds.ConversationSkip);
        foreach (var one in Battle.Characters.Values)
        {
            if (one.Model.AvatarView == speaker)
                ConversationCast.Speak(one, words);
        }
    }
}
