using Orlith;

namespace Torvik.Items;

/// <summary>The saved list of which item is worn in which slot.</summary>
public sealed class InventoryData
{
    [SerializeToJsonAs("records")]
    public List<Record> Records { get; set; } = [];

    public sealed class Record
    {
        [SerializeToJsonAs("slotId")]
        public string SlotId { get; set; } = "";

        [SerializeToJsonAs("itemId")]
        public string ItemId { get; set; } = "";
    }
}
