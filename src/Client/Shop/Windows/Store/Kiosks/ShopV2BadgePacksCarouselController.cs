/*
 * Keeps two badges, one for the current pack and one for the pack that it replaces, and slides
 * them side by side. Next, Previous, swipes and the timer all end in Turn, which picks the pack,
 * fills both badges and starts the slide that OnUpdate carries on. Setup restarts at the first
 * pack, and an empty list hides the whole carousel. Init has to come before the rest.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One badge that shows several packs in turn, by itself or when it is swiped, with a dot for each.</summary>
public sealed class ShopV2BadgePacksCarouselController : ControllerBase
{
    /// <summary>Seconds.</summary>
    private const float SlideTime = 0.3f;

    [Authored] private ShopV2BadgePackController _currentPack;

    /// <summary>Makes way for it.</summary>
    [Authored] private ShopV2BadgePackController _oldPack;
    [Authored] private SwipeControl _swipeControl;
    [Authored] private Text _pages;
    [Authored] private float _autoScrollTime = 5;

    private List<ShopV2PackModel> _packsModels = [];
    private Func<ShopV2PackModel, ShopV2AnalyticsContext>? _createContext;
    private int _currentIdx;
    /// <summary>
    /// Seconds since the last turn or the last call of SetAutoScroll.
    /// </summary>
    private float _currentWaitTime;
    private bool _isAutoScrollActive;

    /// <summary>How far the new badge still has to come, in badges: negative from the left.</summary>
    private float _way;

    public void Init(GameManager manager)
    {
        _currentPack.Init(manager);
        _oldPack.Init(manager);
        Listen(_swipeControl, nameof(SwipeControl.Swiped), OnSwiped);
        // A swipe halts the timer, and its end starts it again from zero.
        Listen(_swipeControl, nameof(SwipeControl.SwipeEnded), (SwipeSide _) => SetAutoScroll(true));
        Hide();
    }

    public void Setup(List<ShopV2PackModel> packs, Func<ShopV2PackModel, ShopV2AnalyticsContext> createContext)
    {
        (_packsModels, _createContext, _currentIdx) = (packs, createContext, 0);
        SetAutoScroll(true);
        if (packs.Count == 0)
            Hide();
        else
            Turn(0);
    }

    public void Next() => Turn(1);

    public void Previous() => Turn(-1);

    /// <summary>Either way it counts from now.</summary>
    public void SetAutoScroll(bool isActive) => (_isAutoScrollActive, _currentWaitTime) = (isActive, 0);

    public bool IsTimeToScroll() => _currentWaitTime >= _autoScrollTime;

    public void Hide()
    {
        _currentPack.Hide();
        _oldPack.Hide();
        Owner.SetActive(false);
    }

    protected override void OnUpdate()
    {
        // Moves the rest of the way towards zero without passing it. A frame of 0.03 seconds takes
        // off 0.1 of a badge, so a whole one needs 0.3 seconds.
        if (_way != 0)
            Slide(Math.Sign(_way) * Math.Max(0, Math.Abs(_way) - Stage.Time.Delta / SlideTime));
        // A single pack has nothing to turn to, though a slide in progress still runs above.
        if (!_isAutoScrollActive || _packsModels.Count < 2)
            return;
        _currentWaitTime += Stage.Time.Delta;
        if (IsTimeToScroll())
            Next();
    }

    private void OnSwiped(Vector2 way, SwipeSide side)
    {
        SetAutoScroll(false);
        if (side == SwipeSide.Left)
            Next();
        else if (side == SwipeSide.Right)
            Previous();
    }

    /// <summary>
    /// Needs at least one pack, since it indexes the list and divides by its count.
    /// </summary>
    private void Turn(int pages)
    {
        // Read before the index moves, because the old badge shows this pack. Adding the count
        // keeps the index from going negative: from 0 of 3, a step of -1 gives 2.
        var old = _packsModels[_currentIdx];
        (_currentIdx, _currentWaitTime) = ((_currentIdx + pages + _packsModels.Count) % _packsModels.Count, 0);
        Owner.SetActive(true);
        _currentPack.Setup(_packsModels[_currentIdx], _createContext!(_packsModels[_currentIdx]));
        _pages.Value = string.Concat(_packsModels.Select((_, index) => index == _currentIdx ? '●' : '○'));
        // A turn by 0 is the first showing, with nothing to push out.
        if (pages != 0)
            _oldPack.Setup(old, _createContext(old));
        Slide(pages);
    }

    private void Slide(float way)
    {
        _way = way;
        Place(_currentPack, way);
        // The old badge stays one width ahead of the new one. At 0.4 the new one is at 0.4 and the
        // old one at -0.6; at -1 they are at -1 and 0.
        Place(_oldPack, way - Math.Sign(way));
        if (way == 0)
            _oldPack.Hide();
    }

    private static void Place(ShopV2BadgePackController badge, float offset)
    {
        var place = (Rect)badge.Transform;
        place.AnchoredPosition = place.AnchoredPosition with { X = offset * place.Size.X };
        // Fades with distance: an offset of 0.4 leaves an alpha of 0.6.
        badge.Get<CanvasGroup>()?.Alpha = 1 - Math.Abs(offset);
    }
}
