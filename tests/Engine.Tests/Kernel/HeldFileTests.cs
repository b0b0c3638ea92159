namespace Engine.Tests.Kernel;

public sealed class HeldFileTests
{
    [Theory]
    [InlineData(0x80070020, 3)] // in use
    [InlineData(0x8007012F, 3)] // being deleted
    [InlineData(0x80070002, 1)] // missing
    [InlineData(0x80070070, 1)] // no room on the disk
    public void Only_a_file_that_another_program_holds_is_tried_again(uint code, int expected)
    {
        int tries = 0;
        Exception? error = Record.Exception(() => HeldFile.WaitFor(() =>
        {
            if (++tries < 3)
                throw new IOException("", (int)code);
        }));

        Assert.Equal((expected, expected == 3), (tries, error == null));
    }
}
