namespace Murvel.Platform.Assets;

/// <summary>Names the class that lists what its assembly offers to content. The compiler writes both.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class ContentIndexAttribute(Type index) : Attribute
{
    /// <summary>An <see cref="IContentIndex"/>.</summary>
    public Type Index => index;
}
