/*
 * Holds shared variables of model, scene and collection types and overrides nothing, so its own
 * code neither reads nor writes them.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Does nothing; it has a variable of each kind, to watch in a debugger.</summary>
public sealed class BrkReusableTreeDbgNode : BrkAction
{
    public SharedBrkCharacterModelVariable characterVar = new();
    public SharedBrkLootObjectVariable lootObjectVar = new();
    public SharedBrkResourceObjectVariable resourceObjectVar = new();
    public SharedBrkBuildingVariable buildingVar = new();
    public SharedBrkUseTargetVariable useTargetVar = new();
    public SharedBrkSessionStateVariable sessionStateVar = new();
    public SharedIntList intListVar = new();
    public SharedStringList stringListVar = new();
    public SharedVector3List vec3ListVar = new();
    /// <summary>
    /// The type is SharedVector2Int, a single value, and not one of the list types used for the
    /// fields above.
    /// </summary>
    public SharedVector2Int vec2intListVar = new();
    public SharedSceneObject gameObjectVar = new();
    public SharedTransform transformVar = new();
    public SharedTransformList transformListVar = new();
}
