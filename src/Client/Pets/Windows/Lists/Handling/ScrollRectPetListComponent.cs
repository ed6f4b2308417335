using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Lets a drag that began on a cell move the scroll view around it.</summary>
public class ScrollRectPetListComponent(Func<ScrollView> scrollRect) : PetListWidgetComponent
{
    public override void OnScrollBeginDrag(PointerEvent pointer) => scrollRect().OnBeginDrag(pointer);

    public override void OnScrollDrag(PointerEvent pointer) => scrollRect().OnDrag(pointer);

    public override void OnScrollEndDrag(PointerEvent pointer) => scrollRect().OnEndDrag(pointer);
}
