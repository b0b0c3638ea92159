/*
 * Checks the queue that shows notices one after another and the memory that keeps one entry per
 * class. The queue test drives Update by hand with items that write their type and number to a
 * shared list, so the list shows both the order and which items were dropped.
 */
using Game.Core;

namespace Game.Tests;

public sealed class PopupAndMemoryTests
{
    [Fact]
    public void Notices_are_shown_one_by_one_with_the_newest_of_a_type_last()
    {
        using Host host = new();
        NotifyQueueService queue = host.Add<NotifyQueueService>();
        List<string> shown = [];
        Item Make(string type, bool isOnly) => new(type, shown) { IsShowOnly = isOnly };

        queue.EnQueue(Make("offer", true));
        queue.EnQueue(Make("mail", false));
        queue.EnQueue(Make("mail", false));
        // The second offer replaces the waiting one because it is marked as the only one of its
        // type. The numbers start at 0, so number 0 is missing below and the new offer comes last
        // with 3.
        queue.EnQueue(Make("offer", true));

        while (queue.Count > 0)
            Assert.True(queue.Update().IsCompletedSuccessfully);

        Assert.Equal(["mail 1", "mail 2", "offer 3"], shown);
        Assert.True(queue.Update().IsCompleted);
    }

    [Fact]
    public void Memory_is_stored_by_class_until_it_is_forgotten()
    {
        ShortTermMemoryService memory = new();
        memory.Remember(new MenuViewActionMemory("Panel/Old"));
        // Both entries have the same class, so this one overwrites the first.
        memory.Remember(new MenuViewActionMemory("Panel/New"));

        Assert.True(memory.RetrieveMemory(out MenuViewActionMemory? found));
        Assert.Equal("Panel/New", found.Address);
        Assert.False(memory.HasMemory<ISceneMemory>());
        // Checking also removes the entry, so Forget finds nothing afterwards.
        Assert.True(memory.CheckAndForget<MenuViewActionMemory>());
        Assert.False(memory.Forget<MenuViewActionMemory>());
        Assert.Null(memory.RetrieveMemory<MenuViewActionMemory>());
    }

    private sealed class Item(string type, List<string> shown) : NotifyQueueData(type)
    {
        public override Task Notify()
        {
            // Completes at once, which lets the test expect a finished task from each Update.
            shown.Add($"{Type} {_id}");
            return Task.CompletedTask;
        }
    }
}
