using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>There for a building that is, or was, upgraded by collecting materials.</summary>
[TypeKey<RightPanelButtonModel>("collection_upgrade")]
public sealed class CollectionUpgradeLeftPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    protected override bool CheckIsVisible() =>
        Contexts.Current is BuildingDialogContext { Building: { Collection: not null } or { Description.PrevCollection: not null } }
        && base.CheckIsVisible();
}
