namespace Murvel.Platform.Assets;

/// <summary>
/// Marks a static method that reads an asset from a file: <c>[AssetFile("sounds", ".wav")] static AudioClip Read(string path)</c>
/// answers the address <c>steps/wood</c> for an <c>AudioClip</c> when <c>content/sounds/steps/wood.wav</c> exists.
/// A second parameter may take the <see cref="AssetStore"/>, for files that name other assets.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AssetFileAttribute(string folder, string extension) : Attribute
{
    public string Folder => folder;

    public string Extension => extension;
}
