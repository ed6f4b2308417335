namespace Murvel.Platform.Assets;

/// <summary>Spares the start looking through thousands of classes.</summary>
public interface IContentIndex
{
    void Fill(AssemblyCatalog catalog);
}
