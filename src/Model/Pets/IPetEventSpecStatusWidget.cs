namespace Murvel.Model.Pets;

/// <summary>A widget that shows a pet's state.</summary>
public interface IPetEventSpecStatusWidget
{
    void ReceivePetExpChanged();

    void ReceivePetActivityChanged();

    void ReceivePetRankChanged();

    void ReceivePetFavoriteChanged(PetModel petModel);

    void ReceivePetNameChanged();
}
