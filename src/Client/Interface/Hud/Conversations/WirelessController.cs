using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows what is said in passing, a line at a time, while the player goes on. A line that is cut short is said again.</summary>
public sealed class WirelessController : BattleHudPart
{
    /// <summary>Seconds beyond those of a speech bubble: the player looks at other things as well.</summary>
    private const double Glance = 1.5;

    /// <summary>Share of the time for which a line stands still while the player walks, and has to look where.</summary>
    private const double Distraction = 0.4;

    /// <summary>Seconds between two lines, and before the first.</summary>
    private const double Pause = 0.3;

    [Authored] private SceneObject _plate;
    [Authored] private Text _name;
    [Authored] private Text _text;
    [Authored] private CustomizableImageController _face;

    private ConversationLine? _line;
    private double _beganAt;
    private double _endsAt;

    /// <summary>For how many seconds the line was there before it was cut short.</summary>
    private double _heard;
    private double _nextAt;

    /// <summary>Whether somebody who calls now is heard now.</summary>
    public bool IsFree => !IsOutOfPlace && Manager.UiManager.Announcements == 0;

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
            if (Hero.Movement.Direction is not null)
                _endsAt += Stage.Time.Delta * Distraction;
            if (now >= _endsAt || IsOutOfPlace)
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
        var now = Stage.Time.Now;
        _heard += now - _beganAt;
        if (_heard >= _endsAt - _beganAt - Glance)
        {
            World.Conversations.SetLineHeard();
            _line = null;
        }

        _plate.SetActive(false);
        _nextAt = now + Pause;
    }

    private void Say(ConversationLine line)
    {
        if (line != _line)
            (_line, _heard) = (line, 0);
        var speaker = line.AvatarView ?? Hero.AvatarView;
        var words = line.LocalizationId.ToLocalized();
        _beganAt = Stage.Time.Now;
        _endsAt = _beganAt + References.ConversationView.CalculateTextDuration(words, World) + Glance;
        _name.Term = speaker.Name;
        _text.SetLocalizedText(words);
        _face.Setup(Manager, speaker.GetPortraitIcon(line.PortraitEmotion), speaker.PortraitHairLayer, speaker.PortraitSkinLayer);
        _plate.SetActive(true);
        Manager.SoundManager.PlaySound(UiSounds.ConversationSkip);
        foreach (var one in Battle.Characters.Values)
        {
            if (one.Model.AvatarView == speaker)
                ConversationCast.Speak(one, words);
        }
    }
}
