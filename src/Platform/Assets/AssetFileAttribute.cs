namespace Murvel.Platform.Assets;

/// <summary>
/// Marks a static method that reads an asset from a file: <c>[AssetFile("sounds", ".wav")] static AudioClip Read(string path)</c>
/// answers the address <c>steps/wood</c> for an <c>AudioClip</c> when <c>content/sounds/steps/wood.wav</c> exists.
/// Instead of the path it may take a <see cref="ContentFile"/>, to tell problems with their places.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AssetFileAttribute(string folder, string extension) : Attribute
{
    public string Folder => folder;

    public string Extension => extension;
}
