/*
 * Tells whether a load still runs, gave an asset or failed.
 */
namespace Murvel.Platform.Assets;

public enum AssetStatus
{
    Running,
    Succeeded,
    Failed,
}
