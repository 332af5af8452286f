namespace Pelmora.Testing;

/// <summary>
/// Folders for tests that write hundreds of small files. They are in memory where the system has a place for that: most of the time went
/// into waiting for the disk.
/// </summary>
public static class TestFolder
{
    private const string Memory = "/dev/shm";
    private const long Room = 1 << 30;

    private static readonly bool hasMemory = Directory.Exists(Memory) && new DriveInfo(Memory).AvailableFreeSpace > Room;

    /// <summary>A new folder. The test deletes it.</summary>
    public static string Create(string name) => hasMemory
        ? Directory.CreateDirectory(Path.Combine(Memory, $"{name}-{Guid.NewGuid():N}")).FullName
        : Directory.CreateTempSubdirectory($"{name}-").FullName;
}
