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
    [Authored] private ShopV2BadgePackController _currentPack;
    [Authored] private UiAnimator _animator;
    [Authored] private SwipeControl _swipeControl;
    [Authored] private Text _pages;
    [Authored] private float _autoScrollTime = 5;

    private List<ShopV2PackModel> _packsModels = [];
    private Func<ShopV2PackModel, ShopV2AnalyticsContext>? _createContext;
    private int _currentIdx;
    private float _currentWaitTime;
    private bool _isHeld;

    public void Init(GameManager manager)
    {
        _currentPack.Init(manager);
        Listen(_swipeControl, nameof(SwipeControl.Swiped), OnSwiped);
        Listen(_swipeControl, nameof(SwipeControl.SwipeEnded), (SwipeSide _) => { _isHeld = false; });
        Hide();
    }

    public void Setup(List<ShopV2PackModel> packs, Func<ShopV2PackModel, ShopV2AnalyticsContext> createContext)
    {
        (_packsModels, _createContext, _currentIdx, _isHeld) = (packs, createContext, 0, false);
        if (packs.Count == 0)
            Hide();
        else
            Turn(0);
    }

    public void Hide()
    {
        _currentPack.Hide();
        Owner.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (!_isHeld && _packsModels.Count > 1 && (_currentWaitTime += Stage.Time.Delta) >= _autoScrollTime)
            Turn(1);
    }

    private void OnSwiped(Vector2 way, SwipeSide side)
    {
        _isHeld = true;
        if (side is SwipeSide.Left or SwipeSide.Right)
            Turn(side == SwipeSide.Left ? 1 : -1);
    }

    private void Turn(int pages)
    {
        (_currentIdx, _currentWaitTime) = ((_currentIdx + pages + _packsModels.Count) % _packsModels.Count, 0);
        Owner.SetActive(true);
        _currentPack.Setup(_packsModels[_currentIdx], _createContext!(_packsModels[_currentIdx]));
        _pages.Value = string.Concat(_packsModels.Select((_, index) => index == _currentIdx ? '●' : '○'));
        if (pages != 0)
            _animator.Play("Increase");
    }
}
