/*
 * Writes the pack's name and description on top of what the base window sets up.
 */
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A pack's window with its name and description.</summary>
public abstract class ShopV2CommonPackDialog : ShopV2PackDialog
{
    [Authored] protected Text _name;
    [Authored] protected Text _description;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _name.SetTerm(pack.Description.Name);
        _description.ShowTerm(GetDescription(pack));
    }

    /// <summary>
    /// Called from within Setup, so an override that depends on state of its own needs that set
    /// before it calls base.Setup.
    /// </summary>
    protected virtual string? GetDescription(ShopV2PackModel pack) => pack.Description.DialogDescription;
}
