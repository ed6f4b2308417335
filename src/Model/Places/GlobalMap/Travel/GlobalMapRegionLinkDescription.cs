/*
 * Matches a pair of regions in either order and gives the harbour on each side.
 */
namespace Murvel.Model.Places;

/// <summary>The two harbours of a sea link.</summary>
public sealed class GlobalMapRegionLinkDescription(GlobalMapPointDescription one, GlobalMapPointDescription other)
{
    /// <summary>
    /// A region that is not that of one yields other unchecked, so IsConnecting should hold first.
    /// </summary>
    public GlobalMapPointDescription GetPoint(string region) => one.Region == region ? one : other;

    public bool IsConnecting(string a, string b) => (one.Region == a && other.Region == b) || (one.Region == b && other.Region == a);
}
