/*
 * Draws one tier as a row: its places, its rewards and the marks for the player's tier and the
 * highlighted one. Init has to come before SetData, since the reward cells need the manager.
 * SetData sets each part anew, so a reused row keeps nothing of the previous tier.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>What a range of places wins.</summary>
public sealed class LadderRewardScrollView : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _tierImage;
    [Authored] private Text _tierText;
    [Authored] private LadderCellItemController[] _inventoryCells;
    [Authored] private SceneObject _playerRewardBg;
    [Authored] private SceneObject _highlightBg;
    [Authored] private SceneObject _yourPlaceGo;

    private GameManager _manager = null!;

    public void Init(GameManager manager) => _manager = manager;

    public void SetData(LadderTier tier, bool isPlayer, bool highlight)
    {
        _tierImage.ShowSprite(tier.Sprite);
        // Text stands in only where the tier has no image. Places 4 to 10 give "4-10", and a last
        // place of 0 means an open end, as in "11+".
        _tierText.Value = _tierImage.Enabled ? "" : tier.LastPlace == 0 ? $"{tier.FirstPlace}+" : $"{tier.FirstPlace}-{tier.LastPlace}";
        LadderCellItemController.Fill(_inventoryCells, _manager, tier.RewardViews);
        _playerRewardBg.SetActive(isPlayer);
        _yourPlaceGo.SetActive(isPlayer);
        _highlightBg.SetActive(highlight);
    }
}
