/*
 * Pairs every pet entry of the description with its record in the player's data, and splits the
 * sorted entries into pages. The constructor does both once: records and their models first, then
 * the pages. Page lookups read that fixed layout, while the unlocked count comes from Pets.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Pets;

/// <summary>The player's book of all kinds of pets.</summary>
public sealed class CodexBookModel
{
    private readonly List<List<CodexRecordDescription>> _pages = [];

    public CodexBookModel(CodexBookData data, World world)
    {
        Description = world.References.CodexBook;
        var pets = new OrderedDictionary<PetCodexRecordDescription, PetCodexRecordModel>();
        foreach (var description in Description.CodexPets.Values)
        {
            // A record that is missing, or of another type, is replaced in the data itself, so
            // what the model is given is also what the data holds.
            if (data.Records.GetValueOrDefault(description.Id) is not PetCodexRecordData record)
                data.Records[description.Id] = record = (PetCodexRecordData)DataFactory.CreateCodexRecordData(description.Type);
            pets.Add(description, new PetCodexRecordModel(record, description, world));
        }

        Pets = new CodexBookPetsModel(world, pets);
        CreatePages();
    }

    public CodexBookDescription Description { get; }
    public CodexBookPetsModel Pets { get; }
    public int PagesCount => _pages.Count;

    public List<CodexRecordDescription>? GetPage(int pageIndex) => _pages.ElementAtOrDefault(pageIndex);

    public int GetPageIndex(CodexRecordDescription codexRecord) => _pages.FindIndex(page => page.Contains(codexRecord));

    public int CalculateUnlockedRecordsAmount() => Pets.CalculateExploredAmount();

    public PetCodexRecordDescription? GetPetById(string? recordId) =>
        Description.CodexRecordIdToCodexPetMap.GetValueOrDefault(recordId ?? "");

    /// <summary>A row runs across both pages of a spread.</summary>
    private void CreatePages()
    {
        int columns = Math.Max(1, Description.ColumnsPerPage);
        foreach (var spread in Description.SortedRecords.Chunk(2 * columns * Math.Max(1, Description.RowsPerPage)))
        {
            // With 3 columns and 2 rows a spread takes 12 entries: 0-2 and 6-8 go left, 3-5 and
            // 9-11 right.
            _pages.Add([.. spread.Where((_, index) => index / columns % 2 == 0)]);
            // A spread of one row or less would leave the right page empty, so none is added.
            if (spread.Count > columns)
                _pages.Add([.. spread.Where((_, index) => index / columns % 2 == 1)]);
        }
    }
}
