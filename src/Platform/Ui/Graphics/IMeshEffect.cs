namespace Murvel.Platform.Ui;

/// <summary>A component beside a graphic that changes its triangles whenever they are built anew.</summary>
public interface IMeshEffect
{
    void Modify(UiMesh mesh);
}
