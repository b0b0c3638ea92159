using System.Text;
using Engine;

namespace Content.Sound;

/// <summary>Writes a finished sound as a .wav file.</summary>
internal static class SoundExport
{
    public static void Run(Workspace workspace, string[] arguments)
    {
        (string name, string target) = (arguments[0], arguments[1]);
        SoundEntry entry = SoundIndex.Read(workspace.Output).FirstOrDefault(entry => entry.Name == name)
            ?? throw new BrokenContentException([new Problem(name, 1, 1, "there is no such sound")]);
        short[][] channels = SampleFile.Read(entry.File(workspace.Output), entry.Channels, entry.Length);
        int bytes = entry.Length * entry.Channels * 2;

        using BinaryWriter writer = new(File.Create(target), Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)entry.Channels);
        writer.Write(Numbers.RATE);
        writer.Write(Numbers.RATE * entry.Channels * 2);
        writer.Write((short)(entry.Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);

        for (int i = 0; i < entry.Length; i++)
            foreach (short[] channel in channels)
                writer.Write(channel[i]);
    }
}
