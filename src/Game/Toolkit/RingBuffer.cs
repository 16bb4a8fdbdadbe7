/*
 * Wraps round a fixed array, which Initialize makes before the first Add; top is the oldest item's
 * slot, from which an index counts.
 */
namespace Tavi.Toolkit;

/// <summary>Keeps the latest things, so many of them. The oldest comes first.</summary>
public sealed class RingBuffer<T>
{
    T[] buffer = [];
    int top;

    public int BufferSize => buffer.Length;

    public int DataCount { get; private set; }

    public T this[int index]
    {
        get => buffer[(top + index) % buffer.Length];
        set => buffer[(top + index) % buffer.Length] = value;
    }

    public void Initialize(int bufferSize) => (buffer, top, DataCount) = (new T[bufferSize], 0, 0);

    public void Add(T data)
    {
        // In a full buffer of 3 with top 0, top becomes 1 and index 2 lands in slot 0, over the
        // oldest.
        if (DataCount < BufferSize)
            DataCount++;
        else
            top = (top + 1) % BufferSize;
        this[DataCount - 1] = data;
    }
}
