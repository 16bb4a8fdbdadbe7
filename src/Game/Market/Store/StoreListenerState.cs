/*
 * Tracks how far StoreManager has come in learning products and prices.
 */
namespace Tavi.Store;

public enum StoreListenerState
{
    NotInitialization = 0, Initializing = 1, Initialized = 2, InitializeFailure = 3
}
