global using Tavi.Engine;
