using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A line that is drawn only if there is something to separate. It goes after those things among its host's parts.</summary>
public sealed class ShopV2LineSeparatorController : ShopV2PackPart
{
    [Authored] private SceneObject[] _referenceElements = [];
    [Authored] private ActivationType _activationType;

    public enum ActivationType
    {
        ActiveWhenAllReferenceActive,
        ActiveWhenAnyReferenceActive,
        ActiveWhenAllReferenceInactive,
    }

    protected override void Show(ShopV2PackModel pack)
    {
        var shown = _referenceElements.Count(static element => element.ActiveSelf);
        Owner.SetActive(_activationType switch
        {
            ActivationType.ActiveWhenAllReferenceActive => shown == _referenceElements.Length,
            ActivationType.ActiveWhenAnyReferenceActive => shown > 0,
            _ => shown == 0,
        });
    }
}
