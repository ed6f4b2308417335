/*
 * Draws a clan's icon as three sprites: the flag, the outline of the emblem and the emblem. Init
 * must come first, since the icon is looked up through the manager and the battle that it stores.
 * Each refresh reads the icon anew, so nothing has to be kept in step between refreshes.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Company;

/// <summary>The flag of the clan that lives here, on one of its buildings.</summary>
public sealed class ClanBuildingIconController : ControllerBase
{
    [Authored] private SpriteRenderer _flag;
    [Authored] private SpriteRenderer _emblemBack;
    [Authored] private SpriteRenderer _emblem;

    /// <summary>Metres.</summary>
    [Authored] private float _flagWidth = 1;

    /// <inheritdoc cref="_flagWidth"/>
    [Authored] private float _emblemWidth = 0.6f;

    private GameManager _manager = null!;
    private BattleController _battle = null!;

    /// <summary>
    /// On the own base it comes from the player's clan, elsewhere from the assault data of this
    /// place on the map. None if any link of that chain is missing.
    /// </summary>
    private ClanIconData? Icon => _battle.Location.IsMyClanBase
        ? _manager.ClanManager.MyClan?.Icon
        : _manager.RunningPlayer.ClanPvP.GetAssaultData(_battle.Location.GlobalMapLocationId)?.ClanInfo?.IconData;

    public void Init(GameManager manager, BattleController battle)
    {
        (_manager, _battle) = (manager, battle);
        // Only the own clan's icon is followed while the base is open; on another base it is read
        // once, by the call below.
        if (battle.Location.IsMyClanBase)
        {
            Listen(manager.ClanManager, nameof(IClanManager.OnClanEdited), RefreshClanIcon);
            Listen(manager.ClanManager, nameof(IClanManager.OnAuth), RefreshClanIcon);
        }

        RefreshClanIcon();
    }

    private static void SetClanIcon(SpriteRenderer target, string? address, Color color, float width)
    {
        target.Sprite = target.Stage.Assets.GetSprite(address);
        target.Color = color;
        // Brings sprites of any resolution to the same width. One of 200 pixels at 100 pixels per
        // unit is 2 metres wide; for a width of 0.6 the scale is 0.6 * 100 / 200 = 0.3, and 2 *
        // 0.3 gives 0.6.
        if (target.Sprite is { } sprite)
            target.Transform.LocalScale = new Vector3(width * sprite.PixelsPerUnit / sprite.Width);
    }

    private void RefreshClanIcon()
    {
        // Without an icon the whole object is hidden; a later refresh that finds one shows it
        // again.
        Owner.SetActive(Icon is not null);
        if (Icon is not { } icon)
            return;

        var look = ClanLook.Of(_manager, icon);
        SetClanIcon(_flag, look.Flag, look.FlagColor, _flagWidth);
        SetClanIcon(_emblemBack, look.EmblemOutline, look.FlagColor, _emblemWidth);
        SetClanIcon(_emblem, look.Emblem, look.EmblemColor, _emblemWidth);
    }
}
