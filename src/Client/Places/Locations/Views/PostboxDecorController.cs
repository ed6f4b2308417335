/*
 * Lets the player open a postbox unless its location is an enemy clan's base, and shows its
 * minimap icon and its own icon on the same condition. CheckUse settles all three.
 */
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A postbox that belongs to its location. That of an enemy clan isn't the player's to open.</summary>
public sealed class PostboxDecorController : LocationDecorController, IUseTargetController
{
    /// <summary>Metres.</summary>
    private const float IconOffset = 2;

    private PostboxIcon? _icon;

    public string ControllerTag => "postbox";

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public bool CheckUse() => IsInited && !LocationModel.IsEnemyClanBase;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        // Has to come first, as CheckUse below reads IsInited and LocationModel.
        base.Init(manager, battleController, location, view, genItem);
        Container.MiniMapIconLive?.SetActive(CheckUse());
        if (CheckUse())
            _icon = new PostboxIcon(battleController, Transform, IconOffset);
    }

    public override void Dispose()
    {
        // There is none on an enemy clan's base.
        _icon?.Dispose();
        _icon = null;
        base.Dispose();
    }
}
