using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Short messages about what has just happened. The more urgent kinds come first, each by itself; plain ones stand together, and are
/// dropped when they have waited too long.
/// </summary>
public sealed class NotifyHudController : HudPart
{
    /// <summary>Seconds.</summary>
    private const float DefaultNotifyDuration = 3;
    private const float InfoNotifyDuration = 2;
    private const double InfoPatience = 3;

    /// <summary>The length of the animation with which a message leaves.</summary>
    private const float FadingTime = 0.3f;

    /// <summary>Letters that anybody reads in a second. A long message stays as long as that takes.</summary>
    private const float ReadingSpeed = 18;

    /// <summary>Seconds until it is noticed.</summary>
    private const float NoticingTime = 0.5f;

    /// <summary>Advice in a fight comes at once or never.</summary>
    private const double AdvicePatience = 0.7;

    private readonly List<NotifyHudItem> _notifiesQueue = [];

    [Authored] private CanvasGroup _canvasGroup;

    /// <summary>As many messages as these are on the screen at once.</summary>
    [Authored] private NotifyHudItemController[] _lines;
    [Authored] private Sprite _warningIcon;
    [Authored] private Sprite _failIcon;
    [Authored] private Sprite _successIcon;
    [Authored] private Color _infoTextColor;
    [Authored] private Color _warningTextColor;
    [Authored] private Color _failTextColor;
    [Authored] private Color _successTextColor;

    /// <summary>Seconds that each line has left.</summary>
    private float[] _timeLeft = [];

    /// <summary>The kind of each line's message.</summary>
    private BattleUiNotifyHudType[] _kinds = [];

    /// <summary>About whom each line gives advice.</summary>
    private CharacterModel?[] _enemies = [];
    private readonly Predicate<NotifyHudItem> _isStale;
    private double _lastLimitedNotifyTs = double.NegativeInfinity;
    private bool _isVisible;

    public NotifyHudController() =>
        _isStale = item => item.Enemy is { } enemy ? enemy.IsDead || Now - item.QueueTs >= AdvicePatience : item.IsPlain && Now - item.QueueTs >= InfoPatience;

    private readonly record struct NotifyHudItem(string Text, BattleUiNotifyHudType HudType, string? SpritePath, CharacterModel? Enemy, Action? OnClick, double QueueTs)
    {
        public bool IsPlain => HudType <= BattleUiNotifyHudType.Info;
    }

    public IEnumerable<string> ShownMessages => _lines.Where(static line => line.Owner.ActiveSelf).Select(static line => line.Message);

    /// <param name="limited">Dropped while the last limited message is still new.</param>
    /// <param name="enemy">It is advice about this one: it takes the place of other advice, and goes when that one falls. No message at all
    /// takes it back.</param>
    /// <param name="onClick">Null lets clicks through to the world.</param>
    public void Notify(
        string text, BattleUiNotifyHudType hudType, string? spritePath, bool limited, CharacterModel? enemy = null, Action? onClick = null)
    {
        if (!IsInited || !Owner.ActiveInTree)
            return;
        if (hudType == BattleUiNotifyHudType.None)
        {
            for (var i = 0; i < _lines.Length; i++)
                _timeLeft[i] = enemy is not null && _enemies[i] == enemy ? 0 : _timeLeft[i];
            return;
        }

        var item = new NotifyHudItem(text, hudType, spritePath, enemy, onClick, Now);
        if (limited)
        {
            if (Now - _lastLimitedNotifyTs < LeastDurationOf(item))
                return;
            _lastLimitedNotifyTs = Now;
        }
        var place = _notifiesQueue.Count;
        while (place > 0 && _notifiesQueue[place - 1].HudType < hudType)
            place--;
        _notifiesQueue.Insert(place, item);

        // What a key didn't do is told at once, and nothing is so urgent that it waits for plain messages.
        for (var i = 0; i < _lines.Length; i++)
        {
            var isLess = _kinds[i] < (hudType == BattleUiNotifyHudType.Fail ? BattleUiNotifyHudType.Fail : BattleUiNotifyHudType.Success) && !item.IsPlain;
            if (isLess || (_enemies[i] is not null && (enemy is not null || (limited && hudType == BattleUiNotifyHudType.Fail))))
                _timeLeft[i] = 0;
        }
    }

    public void SetVisible(bool isVisible)
    {
        _isVisible = isVisible;
        _canvasGroup.Alpha = isVisible ? 1 : 0;
        if (!isVisible)
            StopNotifies();
    }

    public void StopNotifies()
    {
        _notifiesQueue.Clear();
        Array.Clear(_timeLeft);
        Array.Clear(_kinds);
        Array.Clear(_enemies);
        foreach (var line in _lines)
            line.Owner.SetActive(false);
    }

    protected override void OnInit()
    {
        (_timeLeft, _kinds, _enemies) = (new float[_lines.Length], new BattleUiNotifyHudType[_lines.Length], new CharacterModel?[_lines.Length]);
        StopNotifies();
    }

    protected override void OnDispose() => StopNotifies();

    protected override void OnUpdate()
    {
        if (!IsInited || !_isVisible)
            return;
        for (var i = 0; i < _lines.Length; i++)
        {
            var isLeaving = _timeLeft[i] > FadingTime && _timeLeft[i] - Stage.Time.Delta <= FadingTime;
            _timeLeft[i] -= Stage.Time.Delta;
            if (isLeaving)
                _lines[i].Fade();
            if ((_timeLeft[i] <= 0 || _enemies[i] is { IsDead: true }) && _kinds[i] != BattleUiNotifyHudType.None)
            {
                (_kinds[i], _enemies[i]) = (BattleUiNotifyHudType.None, null);
                _lines[i].Owner.SetActive(false);
            }
        }

        for (var i = 0; i < _lines.Length; i++)
        {
            if (_kinds[i] == BattleUiNotifyHudType.None && TakeNext() is { } next)
                (_timeLeft[i], _kinds[i], _enemies[i]) = (Show(next, _lines[i]), next.HudType, next.Enemy);
        }
    }

    private static float LeastDurationOf(NotifyHudItem item) => item.IsPlain ? InfoNotifyDuration : DefaultNotifyDuration;

    private static float DurationOf(NotifyHudItem item) => Math.Max(LeastDurationOf(item), NoticingTime + item.Text.Length / ReadingSpeed);

    /// <returns>Null while what comes next has to wait for what is shown.</returns>
    private NotifyHudItem? TakeNext()
    {
        _notifiesQueue.RemoveAll(_isStale);
        if (_notifiesQueue.Count == 0)
            return null;
        var next = _notifiesQueue[0];
        foreach (var kind in _kinds)
        {
            if (kind > BattleUiNotifyHudType.Info || (kind != BattleUiNotifyHudType.None && !next.IsPlain))
                return null;
        }

        _notifiesQueue.RemoveAt(0);
        return next;
    }

    /// <returns>For how many seconds the line is taken.</returns>
    private float Show(NotifyHudItem item, NotifyHudItemController line)
    {
        var (color, icon) = item.HudType switch
        {
            BattleUiNotifyHudType.Warning => (_warningTextColor, _warningIcon),
            BattleUiNotifyHudType.Fail => (_failTextColor, _failIcon),
            BattleUiNotifyHudType.Success => (_successTextColor, _successIcon),
            _ => (_infoTextColor, null),
        };
        line.Show(item.Text, color, SpriteOf(item.SpritePath) ?? icon, item.IsPlain, item.OnClick);
        _canvasGroup.BlocksInput = item.OnClick is not null;
        return DurationOf(item);
    }
}
