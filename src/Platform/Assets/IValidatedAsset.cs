namespace Murvel.Platform.Assets;

/// <summary>A component that has rules of its own for how a template sets it up.</summary>
public interface IValidatedAsset
{
    /// <summary>Called by the check of the content for each template that has the component; never in play.</summary>
    void ValidateAsset(AssetValidationContext context);
}
