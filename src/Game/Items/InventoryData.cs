using Orlith;

namespace Torvik.Items;

/// <summary>Which item is worn in which slot, as it is saved.</summary>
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
