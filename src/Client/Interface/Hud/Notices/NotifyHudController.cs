/*
 * Passes messages from a priority queue to a fixed set of lines. Notify only puts a message in the
 * queue; OnUpdate counts down the time of each line and, when a line is free, fills it with what
 * TakeNext finds or hides it. _timeLeft runs parallel to _lines, index by index. Hiding the HUD
 * through SetVisible empties both the queue and the lines, and OnUpdate stands still until it is
 * visible again.
 */
using Murvel.Client.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Short messages about what has just happened. The more urgent kinds come first; plain ones are dropped when they have waited too long.
/// </summary>
public sealed class NotifyHudController : HudPart
{
    /// <summary>Seconds.</summary>
    private const float DefaultNotifyDuration = 3;
    private const float InfoNotifyDuration = 2;
    private const double InfoPatience = 3;

    /// <summary>The length of the animation with which a message leaves.</summary>
    private const float FadingTime = 0.3f;

    /// <summary>
    /// Taking y - x puts the highest enum value first, so the order of BattleUiNotifyHudType is the
    /// order of urgency.
    /// </summary>
    private readonly Shared.Collections.PriorityQueue<NotifyHudItem, BattleUiNotifyHudType> _notifiesQueue =
        new(2, Comparer<BattleUiNotifyHudType>.Create(static (x, y) => y - x));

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
    /// <summary>
    /// Lets the first limited message through, whatever the time is.
    /// </summary>
    private double _lastLimitedNotifyTs = double.NegativeInfinity;
    private bool _isVisible;

    private readonly record struct NotifyHudItem(string Text, BattleUiNotifyHudType HudType, string? SpritePath, double QueueTs)
    {
        /// <summary>
        /// Rests on the order of the enum as well: Info and the values below it are plain.
        /// </summary>
        public bool IsPlain => HudType <= BattleUiNotifyHudType.Info;

        public float Duration => HudType switch
        {
            BattleUiNotifyHudType.None => 0,
            BattleUiNotifyHudType.Info => InfoNotifyDuration,
            _ => DefaultNotifyDuration,
        };
    }

    /// <summary>
    /// Evaluated when it is enumerated, so it tells what is on the screen at that moment.
    /// </summary>
    public IEnumerable<string> ShownMessages => _lines.Where(static line => line.Owner.ActiveSelf).Select(static line => line.Message);

    /// <param name="limited">Dropped while the last limited message is still new.</param>
    public void Notify(string text, BattleUiNotifyHudType hudType, string? spritePath, bool limited)
    {
        if (!IsInited || !Owner.ActiveInTree)
            return;
        var item = new NotifyHudItem(text, hudType, spritePath, Now);
        if (limited)
        {
            // The new message's own duration is the gap. After a limited Info at 10, one at 11.5
            // is dropped and one at 12 passes. A dropped message doesn't move the time, so a
            // steady stream still gets through now and then.
            if (Now - _lastLimitedNotifyTs < item.Duration)
                return;
            _lastLimitedNotifyTs = Now;
        }
        _notifiesQueue.Enqueue(item, hudType);
    }

    public void SetVisible(bool isVisible)
    {
        // Notify doesn't look at this flag. What it queues while the HUD is hidden waits, and is
        // shown or dropped for its age once OnUpdate runs again.
        _isVisible = isVisible;
        _canvasGroup.Alpha = isVisible ? 1 : 0;
        if (!isVisible)
            StopNotifies();
    }

    public void StopNotifies()
    {
        _notifiesQueue.Clear();
        Array.Clear(_timeLeft);
        foreach (var line in _lines)
            line.Owner.SetActive(false);
    }

    protected override void OnInit()
    {
        // Must come before OnUpdate, which reads an entry for each line.
        _timeLeft = new float[_lines.Length];
        StopNotifies();
    }

    protected override void OnDispose() => StopNotifies();

    protected override void OnUpdate()
    {
        if (!IsInited || !_isVisible)
            return;
        for (var i = 0; i < _lines.Length; i++)
        {
            // True only in the frame that crosses the limit, so the fade starts once. With 0.31
            // left and a frame of 0.02, the time falls to 0.29 and the line begins to leave.
            var isLeaving = _timeLeft[i] > FadingTime && _timeLeft[i] - Stage.Time.Delta <= FadingTime;
            _timeLeft[i] -= Stage.Time.Delta;
            if (isLeaving)
                _lines[i].Fade();
            if (_timeLeft[i] > 0)
                continue;
            // An idle line's time stays at or below zero, so it asks for a message each frame.
            // Lines are served by index, and the first free one gets the most urgent message.
            if (TakeNext() is { } next)
                _timeLeft[i] = Show(next, _lines[i]);
            else
                _lines[i].Owner.SetActive(false);
        }
    }

    private NotifyHudItem? TakeNext()
    {
        while (_notifiesQueue.TryDequeue(out var next, out _))
        {
            // Age counts only for plain messages: one queued at 10 is dropped if no line is free
            // before 13. Others wait as long as it takes. Dropped ones have left the queue
            // already, so the loop goes on to the next.
            if (!next.IsPlain || Now - next.QueueTs < InfoPatience)
                return next;
        }
        return null;
    }

    /// <returns>For how many seconds the line is taken.</returns>
    private float Show(in NotifyHudItem item, NotifyHudItemController line)
    {
        var (color, icon) = item.HudType switch
        {
            BattleUiNotifyHudType.Warning => (_warningTextColor, _warningIcon),
            BattleUiNotifyHudType.Fail => (_failTextColor, _failIcon),
            BattleUiNotifyHudType.Success => (_successTextColor, _successIcon),
            BattleUiNotifyHudType.Info => (_infoTextColor, null),
            _ => (default, null),
        };
        // A sprite of the message's own comes before the icon of its kind. Info has none of its
        // own, so it may show without an icon.
        line.Show(item.Text, color, SpriteOf(item.SpritePath) ?? icon, item.IsPlain);
        return item.Duration;
    }
}
