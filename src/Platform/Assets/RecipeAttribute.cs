namespace Murvel.Platform.Assets;

/// <summary>
/// Marks a static method that makes an asset: <c>[Recipe("mesh/rock")] static Mesh Rock(int seed = 0, float size = 1)</c>
/// answers the address <c>mesh/rock(seed=3, size=1.5)</c>. A parameter without a default must be given. One of type
/// <see cref="AssetStore"/> receives the store, for recipes that build on others.
/// <para>
/// A name with <c>*</c> answers every address of that pattern for which there is neither a file nor an exact name, if the
/// method's type is the wanted one; its parameter <c>string address</c> receives the whole address.
/// </para>
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RecipeAttribute(string name) : Attribute
{
    public string Name => name;
}
