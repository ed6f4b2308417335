/*
 * Draws a clan's icon from three tinted images. Init supplies the manager, and Set asks ClanLook
 * to turn the icon's numbers into sprites and colours.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Company;

/// <summary>A clan's emblem on its flag. Its template is <c>clans/Icon</c>.</summary>
public sealed class ClanIconController : ControllerBase
{
    [Authored] private Image _flagImage;
    [Authored] private Image _emblemImageBack;
    [Authored] private Image _emblemImage;

    /// <summary>Shows the emblem with fewer details.</summary>
    [Authored] private bool _isSmall;

    private GameManager? _manager;

    public void Init(GameManager manager) => _manager = manager;

    /// <summary>
    /// Four ints compile in any order, so callers must keep to flag, emblem, flag colour, emblem
    /// colour.
    /// </summary>
    public void Set(int flagId, int emblemId, int flagColorId, int emblemColorId) =>
        Set(new ClanIconData { FlagId = flagId, EmblemId = emblemId, FlagColorId = flagColorId, EmblemColorId = emblemColorId });

    public void Set(ClanIconData icon)
    {
        // Before Init a call leaves the images unchanged.
        if (_manager is null)
            return;

        var look = ClanLook.Of(_manager, icon);
        _flagImage.SetSprite(look.Flag);
        _emblemImageBack.SetSprite(look.EmblemOutline);
        _emblemImage.SetSprite(_isSmall ? look.EmblemPreview : look.Emblem);
        // The outline takes the flag's colour, while the emblem has its own.
        _flagImage.Color = _emblemImageBack.Color = look.FlagColor;
        _emblemImage.Color = look.EmblemColor;
    }
}
