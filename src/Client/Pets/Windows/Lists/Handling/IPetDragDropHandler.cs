using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Decides what a drag on a cell means.</summary>
public interface IPetDragDropHandler
{
    void OnBeginDragHandler(PointerEvent pointer, IPetCell cell);

    void OnDragHandler(PointerEvent pointer, IPetCell cell);

    void OnEndDragHandler(PointerEvent pointer, IPetCell cell);

    void OnDropHandler(PointerEvent pointer, IPetCell cell);
}
